import type { ComponentChildren } from 'preact';

/** Content that scrolls with the rows of a list until it reaches the list's upper edge, and then stays there. */
export function Pinned({ class: look = '', children }: { class?: string; children?: ComponentChildren }) {
  return <div class={`sticky top-0 z-10 ${look}`}>{children}</div>;
}
