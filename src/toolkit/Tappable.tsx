import type { ComponentChildren, HTMLAttributes } from 'preact';

interface TappableProps extends Omit<HTMLAttributes<HTMLDivElement>, 'onClick' | 'ref'> {
  /** Without it, the tap goes on to whatever lies around. */
  onTap?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}

/**
 * An area that answers taps, and Enter. Of several around the finger, only the innermost answers. One that shows no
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
 * To a screen reader a button is one thing: what lies in it can't be reached. So an area that holds controls, like a
 * row with a check mark, is a group that can be pressed.
 */
function describe(element: HTMLElement | null) {
  if (!element) return;
  // A field that only shows its text is none.
  if (element.querySelector(':is([data-tappable], a[href], button, input, textarea, select):not([readonly])'))
    element.setAttribute('role', 'group');
  // The area around may have been there first.
  element.parentElement?.closest('[data-tappable]')?.setAttribute('role', 'group');
}
