import type { ComponentChildren } from 'preact';
import { FollowScroll } from './ScrollView';

/** Content that scrolls with the rows of a list until it reaches the list's upper edge, and then stays there. */
export function Pinned({ class: look = '', children }: { class?: string; children?: ComponentChildren }) {
  let box: HTMLElement | null;
  return (
    <div
      ref={(element) => {
        box = element;
      }}
      class={`sticky top-0 z-10 ${look}`}
    >
      {/* Pulling the list past its end moves the whole list up. This content has to stay where it is. */}
      <FollowScroll
        onChange={({ pulled }) => {
          box!.style.top = `${Math.max(pulled, 0)}px`;
        }}
      />
      {children}
    </div>
  );
}
