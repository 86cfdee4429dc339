import type { ComponentChildren } from 'preact';
import type { Route } from './pageStack';
import { Tappable } from './Tappable';
import { RouteContext } from './view';

export interface ModalAction {
  text: ComponentChildren;
  /** What a reader says when the text is a picture. */
  label?: string;
  /** Runs once the dialog or sheet is closed, still in the same tap. */
  onTap?: () => void;
  /** What the dialog or sheet closes with. */
  result?: unknown;
  /** The dialog or sheet stays until its route is closed. */
  keepOpen?: boolean;
  strong?: boolean;
}

export function ModalButton({ action, class: look }: { action: ModalAction; class: string }) {
  const { text, label, onTap, result, keepOpen, strong } = action;
  const act = (route?: Route) => {
    // A dialog that leaves has been answered.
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
