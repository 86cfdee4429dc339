import type { ComponentChildren } from 'preact';
import { calm } from './transitions';

/**
 * A header at the top of a list, above the rows. It scrolls away more slowly than the rows, which gradually cover it.
 * In browsers without `ViewTimeline`, it scrolls at the same speed as the rows.
 */
export function ParallaxHead({
  class: look = '',
  children,
}: {
  class?: string;
  children?: ComponentChildren;
}) {
  return (
    <div class={`overflow-clip ${look}`}>
      <div ref={lag} class="h-full">
        {children}
      </div>
    </div>
  );
}

function lag(content: HTMLElement | null) {
  if (!content || !('ViewTimeline' in window) || calm()) return;
  content.animate(
    { transform: ['none', 'translateY(75%)'] },
    {
      timeline: new ViewTimeline({ subject: content.parentElement! }),
      rangeStart: 'exit-crossing 0%',
      rangeEnd: 'exit-crossing 100%',
      fill: 'both',
    },
  );
}
