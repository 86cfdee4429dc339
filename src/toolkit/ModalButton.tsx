import type { ComponentChildren } from 'preact';
import type { Route } from './pageStack';
import { Tappable } from './Tappable';
import { RouteContext } from './view';

export interface ModalAction {
  text: ComponentChildren;
  /** The label for screen readers, if `text` is a picture. */
  label?: string;
  /** Called when the button is tapped. The dialog or sheet is closed first, unless `keepOpen` is set. */
  onTap?: () => void;
  /** The result of the dialog or sheet if this button closes it. */
  result?: unknown;
  /** Whether the dialog or sheet stays open when the button is tapped. To close it later, close its route. */
  keepOpen?: boolean;
  strong?: boolean;
}

export function ModalButton({ action, class: look }: { action: ModalAction; class: string }) {
  const { text, label, onTap, result, keepOpen, strong } = action;
  const act = (route?: Route) => {
    // Taps are ignored while the dialog is closing, because the shopper has already made a choice.
    if (route && !route.isOpen) return;
    if (!keepOpen) route?.close(result);
    onTap?.();
  };
  return (
    <RouteContext.Consumer>
      {(route) => (
        <Tappable
          class={`flex items-center justify-center text-center ${strong ? 'font-semibold' : ''} ${look}`}
          aria-label={label}
          onTap={keepOpen && !onTap ? undefined : () => act(route)}
        >
          {text}
        </Tappable>
      )}
    </RouteContext.Consumer>
  );
}
