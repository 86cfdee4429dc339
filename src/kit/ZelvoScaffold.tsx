import type { ComponentChildren } from 'preact';
import { onField } from '@/toolkit/inputFocus';

interface ZelvoScaffoldProps {
  appBar?: ComponentChildren;
  body?: ComponentChildren;
  /** Stands below the body. Its ground reaches down to the edge of the screen, its content doesn't. */
  bottomBar?: ComponentChildren;
  floatingActionButton?: ComponentChildren;
  /** A tap that nothing on the page took. Without this, such a tap closes the keyboard. */
  onTap?: () => void;
  /** Keeps the body above the open keyboard. */
  resizeToAvoidBottomInset?: boolean;
  /** Another ground than the usual one: `bg-WhiteColor`. */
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
      class={`relative default:bg-CommonBGColor flex h-full flex-col ${inset} ${props.class ?? ''}`}
      onClick={takeTap}
    >
      {props.appBar}
      <div class="relative min-h-0 flex-1">{props.body}</div>
      {props.bottomBar && <div class="shrink-0 *:pb-safe-bottom">{props.bottomBar}</div>}
      {props.floatingActionButton && (
        <div class="absolute right-4 bottom-[calc(var(--spacing-safe-bottom)+16px)] z-10">
          {props.floatingActionButton}
        </div>
      )}
    </div>
  );
}
