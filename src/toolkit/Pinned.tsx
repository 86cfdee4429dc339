import type { ComponentChildren } from 'preact';

/** A child of a list that scrolls with it as far as its upper edge, and stays there. */
export function Pinned({ class: look = '', children }: { class?: string; children?: ComponentChildren }) {
  return <div class={`sticky top-0 z-10 ${look}`}>{children}</div>;
}
