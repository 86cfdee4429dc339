import type { ComponentChildren } from 'preact';

/** A child of a list that scrolls with the rows until it reaches the list's upper edge, and then stays there. */
export function Pinned({ class: look = '', children }: { class?: string; children?: ComponentChildren }) {
  return <div class={`sticky top-0 z-10 ${look}`}>{children}</div>;
}
