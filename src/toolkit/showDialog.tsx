import { cloneElement, type VNode } from 'preact';
import { pageStack, type Route } from './pageStack';
import { Tappable } from './Tappable';

interface DialogOptions {
  /** Whether the shopper can dismiss the dialog by tapping outside it, not only with the back key; true by default. */
  dismissible?: boolean;
  /** Called instead of closing the dialog when the shopper taps outside it or presses the back key. */
  onDismiss?: () => void;
  align?: 'center' | 'bottom';
}

/** Shows any view as a dialog over the dimmed page. */
export function showDialog<R = unknown>(
  view: VNode,
  { dismissible = true, onDismiss, align = 'center' }: DialogOptions = {},
): Route<R> {
  const onTapBeside = dismissible ? (onDismiss ?? (() => route.close())) : undefined;
  const route = pageStack.push<R>(<Modal view={view} align={align} onTapBeside={onTapBeside} />, {
    overlay: true,
    transition: align === 'bottom' ? 'rise' : 'fade',
  });
  if (onDismiss)
    route.backGuard = () => {
      onDismiss();
      return true;
    };
  return route;
}

interface ModalProps {
  view: VNode;
  align: 'center' | 'bottom';
  onTapBeside?: () => void;
}

function Modal({ view, align, onTapBeside }: ModalProps) {
  const place = align === 'bottom' ? 'justify-end' : 'justify-center';
  return (
    <div
      class={`flex h-full flex-col ${place} pt-(--keyboard-above) pb-(--keyboard-inset) transition-[padding] duration-100 ease-out`}
    >
      <Tappable
        data-barrier
        aria-hidden
        tabIndex={-1}
        class="absolute inset-0 bg-black/50 active:opacity-100"
        onTap={onTapBeside}
      />
      {/* This element spans the screen to make room for wide content. Taps outside the content pass through. */}
      <div
        data-panel
        role="dialog"
        aria-modal
        class="pointer-events-none relative flex min-h-0 flex-col items-center *:pointer-events-auto"
      >
        {/* The view is cloned, because Preact wouldn't redraw the same element after a change of theme or language. */}
        {cloneElement(view)}
      </div>
    </div>
  );
}
