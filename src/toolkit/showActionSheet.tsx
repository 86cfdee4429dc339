import { type ModalAction, ModalButton } from './ModalButton';
import type { Route } from './pageStack';
import { showDialog } from './showDialog';

interface ActionSheetProps {
  /** The `text` of an action can be any view. If the view handles taps itself, set `keepOpen` and leave out `onTap`. */
  actions: ModalAction[];
  cancel: string;
}

/** Shows a list of choices at the bottom of the screen, with a separate button to cancel. */
export function showActionSheet(sheet: ActionSheetProps): Route {
  return showDialog(<ActionSheet {...sheet} />, { align: 'bottom' });
}

const group = 'overflow-hidden rounded-[14px] bg-panel';
const row = 'min-h-14 text-[17px] border-faint';

function ActionSheet({ actions, cancel }: ActionSheetProps) {
  return (
    <div class="flex max-h-full w-full flex-col gap-2 p-2 pb-[calc(var(--spacing-safe-bottom)+8px)] text-ink">
      <div class={`${group} overflow-y-auto`}>
        {actions.map((action, index) => (
          <ModalButton key={index} action={action} class={`${row} ${index ? 'border-t' : ''}`} />
        ))}
      </div>
      <div class={`${group} shrink-0`}>
        <ModalButton action={{ text: cancel, strong: true }} class={row} />
      </div>
    </div>
  );
}
