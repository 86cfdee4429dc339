import type { ComponentChildren } from 'preact';
import { onField } from '@/toolkit/inputFocus';

export interface ZelvoScaffoldProps {
  appBar?: ComponentChildren;
  body?: ComponentChildren;
  floatingActionButton?: ComponentChildren;
  /** A tap that nothing on the page took. Without this, such a tap closes the keyboard. */
  onTap?: () => void;
  /** Keeps the body above the open keyboard. */
  resizeToAvoidBottomInset?: boolean;
  /** The ground, white unless said: `bg-CommonBGColor`. */
  class?: string;
}

/** The frame in which a page stands. */
export function ZelvoScaffold(props: ZelvoScaffoldProps) {
  const { onTap } = props;
  const takeTap = (event: MouseEvent) => {
    if (!onTap || onField(event)) return;
    event.stopPropagation();
    onTap();
  };
  const inset = props.resizeToAvoidBottomInset ? 'pb-(--keyboard-inset)' : '';
  return (
    <div
      class={`relative default:bg-WhiteColor flex h-full flex-col ${inset} ${props.class ?? ''}`}
      onClick={takeTap}
    >
      {props.appBar}
      <div class="relative min-h-0 flex-1">{props.body}</div>
      {props.floatingActionButton && (
        <div class="absolute right-4 bottom-[calc(var(--spacing-safe-bottom)+16px)]">
          {props.floatingActionButton}
        </div>
      )}
    </div>
  );
}
