import type { VNode } from 'preact';
import { ModalButton } from './ModalButton';
import type { Route } from './pageStack';
import { showDialog } from './showDialog';

export interface PickerTexts {
  title?: string;
  cancel: string;
  confirm: string;
}

/** Shows wheels at the bottom of the screen, with buttons to confirm the choice or cancel. */
export function showPicker(wheels: VNode, texts: PickerTexts, onConfirm: () => void): Route {
  return showDialog(<Picker wheels={wheels} texts={texts} onConfirm={onConfirm} />, { align: 'bottom' });
}

interface PickerProps {
  wheels: VNode;
  texts: PickerTexts;
  onConfirm: () => void;
}

function Picker({ wheels, texts, onConfirm }: PickerProps) {
  return (
    <div class="w-full rounded-t-xl bg-panel pb-safe-bottom text-ink">
      <div class="flex items-center justify-between border-b border-[#888888]/20">
        <ModalButton action={{ text: texts.cancel }} class="px-4 py-3 opacity-45" />
        <div class="min-w-0 truncate">{texts.title}</div>
        <ModalButton action={{ text: texts.confirm, onTap: onConfirm }} class="px-4 py-3" />
      </div>
      {wheels}
    </div>
  );
}
