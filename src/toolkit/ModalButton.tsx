import type { ComponentChildren } from 'preact';
import type { Route } from './pageStack';
import { Tappable } from './Tappable';
import { RouteContext } from './view';

export interface ModalAction {
  text: ComponentChildren;
  /** The text for screen readers, if `text` is a picture. */
  label?: string;
  /** Called right after the dialog or sheet has been closed, still during the tap event. */
  onTap?: () => void;
  /** The result with which the dialog or sheet closes. */
  result?: unknown;
  /** Whether the dialog or sheet stays open after a tap, until its route is closed. */
  keepOpen?: boolean;
  strong?: boolean;
}

export function ModalButton({ action, class: look }: { action: ModalAction; class: string }) {
  const { text, label, onTap, result, keepOpen, strong } = action;
  const act = (route?: Route) => {
    // Ignores taps while the dialog is closing: it has been answered already.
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
