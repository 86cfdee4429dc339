import type { ComponentChildren } from 'preact';

export interface ZelvoScaffoldProps {
  appBar?: ComponentChildren;
  body?: ComponentChildren;
  floatingActionButton?: ComponentChildren;
  /** A tap that nothing on the page took; it closes the keyboard in any case. */
  onTap?: () => void;
  /** Keeps the body above the open keyboard. */
  resizeToAvoidBottomInset?: boolean;
  /** The ground, white unless said: `bg-CommonBGColor`. */
  class?: string;
}

/** The frame in which a page stands. */
export function ZelvoScaffold(props: ZelvoScaffoldProps) {
  const inset = props.resizeToAvoidBottomInset ? 'pb-(--keyboard-inset)' : '';
  return (
    <div
      class={`relative default:bg-WhiteColor flex h-full flex-col ${inset} ${props.class ?? ''}`}
      onClick={props.onTap}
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
