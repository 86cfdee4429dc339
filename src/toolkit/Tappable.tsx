import type { ComponentChildren, HTMLAttributes } from 'preact';

export interface TappableProps extends Omit<HTMLAttributes<HTMLDivElement>, 'onClick'> {
  /** Without it, the tap goes on to whatever lies around. */
  onTap?: (event: MouseEvent) => void;
  children?: ComponentChildren;
}

/** An area that answers taps. Of several around the finger, only the innermost answers. */
export function Tappable({ onTap, ...rest }: TappableProps) {
  if (!onTap) return <div {...rest} />;
  return (
    <div
      role="button"
      data-tappable
      {...rest}
      onClick={(event) => {
        event.stopPropagation();
        onTap(event);
      }}
    />
  );
}
