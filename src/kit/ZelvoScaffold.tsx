import type { ComponentChildren } from 'preact';
import { onField } from '@/toolkit/inputFocus';

interface ZelvoScaffoldProps {
  appBar?: ComponentChildren;
  body?: ComponentChildren;
  /** Content below the body. Its background also fills the area behind the phone's navigation bar. */
  bottomBar?: ComponentChildren;
  floatingActionButton?: ComponentChildren;
  /** Called when the shopper taps outside the buttons and fields. By default, such a tap closes the keyboard. */
  onTap?: () => void;
  /** Whether the page becomes shorter while the keyboard is open, so that the keyboard doesn't cover it. */
  resizeToAvoidBottomInset?: boolean;
  /** Classes for the page, for example to change its background: `bg-WhiteColor`. */
  class?: string;
}

/** The frame of a page, with optional bars at the top and bottom. */
export function ZelvoScaffold(props: ZelvoScaffoldProps) {
  const { onTap } = props;
  const takeTap = (event: MouseEvent) => {
    if (!onTap || onField(event)) return;
    event.stopPropagation();
    onTap();
  };
  const inset = props.resizeToAvoidBottomInset ? 'pt-(--keyboard-above) pb-(--keyboard-inset)' : '';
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
