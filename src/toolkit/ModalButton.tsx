import type { ComponentChildren } from 'preact';
import { useContext } from 'preact/hooks';
import { Tappable } from './Tappable';
import { RouteContext } from './view';

export interface ModalAction {
  text: ComponentChildren;
  /** Runs once the dialog or sheet is closed, still in the same tap. */
  onTap?: () => void;
  /** The dialog or sheet stays until its route is closed. */
  keepOpen?: boolean;
  strong?: boolean;
  danger?: boolean;
}

export function ModalButton({ action, class: look }: { action: ModalAction; class: string }) {
  const route = useContext(RouteContext);
  const { text, onTap, keepOpen, strong, danger } = action;
  const act = () => {
    if (!keepOpen) route?.close();
    onTap?.();
  };
  return (
    <Tappable
      class={`flex items-center justify-center text-center ${strong ? 'font-semibold' : ''} ${
        danger ? 'text-[#ff3b30]' : ''
      } ${look}`}
      onTap={keepOpen && !onTap ? undefined : act}
    >
      {text}
    </Tappable>
  );
}
