import { cloneElement, type VNode } from 'preact';
import { pageStack, type Route } from './pageStack';
import { Tappable } from './Tappable';

/**
 * Shows `view` in a drop-down panel over `anchor`, with the same top edge and width. The page isn't dimmed. Any tap
 * that `view` doesn't handle closes the panel.
 */
export function showAnchoredPanel<R = unknown>(anchor: Element, view: VNode): Route<R> {
  const panel = (
    <AnchoredPanel place={anchor.getBoundingClientRect()} view={view} onTapBeside={() => route.close()} />
  );
  const route = pageStack.push<R>(panel, { overlay: true, transition: 'none' });
  return route;
}

interface AnchoredPanelProps {
  place: DOMRect;
  view: VNode;
  onTapBeside: () => void;
}

function AnchoredPanel({ place, view, onTapBeside }: AnchoredPanelProps) {
  const { left, top, width } = place;
  return (
    <Tappable class="h-full active:opacity-100" onTap={onTapBeside}>
      <div
        role="dialog"
        class="absolute flex flex-col transition-[clip-path] duration-300 ease-out [clip-path:inset(0_-20px_-20px)] motion-reduce:transition-none starting:[clip-path:inset(0_-20px_100%)]"
        style={{ left, top, width, maxHeight: `calc(100% - ${top}px)` }}
      >
        {cloneElement(view)}
      </div>
    </Tappable>
  );
}
