import type { ComponentChildren, HTMLAttributes } from 'preact';

interface TappableProps extends Omit<HTMLAttributes<HTMLDivElement>, 'onClick' | 'ref'> {
  /** Without this handler, taps go to the element around this area. */
  onTap?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}

/**
 * An area that responds to taps, Enter and Space. If areas are nested, only the innermost one responds. An area without
 * text needs an `aria-label`.
 */
export function Tappable({ onTap, ...rest }: TappableProps) {
  if (!onTap) return <div {...rest} />;
  return (
    <div
      ref={describe}
      role="button"
      data-tappable
      tabIndex={0}
      {...rest}
      onClick={(event) => {
        event.stopPropagation();
        onTap(event);
      }}
    />
  );
}

/**
 * Gives an area the role "group" instead of "button" if it contains other controls, like a row with a checkbox. Screen
 * readers can't reach controls inside a button.
 */
function describe(element: HTMLElement | null) {
  if (!element) return;
  // A read-only field doesn't count as a control.
  if (element.querySelector(':is([data-tappable], a[href], button, input, textarea, select):not([readonly])'))
    element.setAttribute('role', 'group');
  // If this control is inside another tappable element, that element may still have the role "button", which must not
  // contain other controls.
  element.parentElement?.closest('[data-tappable]')?.setAttribute('role', 'group');
}
