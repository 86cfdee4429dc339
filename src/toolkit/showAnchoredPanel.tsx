import { cloneElement, type VNode } from 'preact';
import { useContext } from 'preact/hooks';
import { pageStack, type Route } from './pageStack';
import { Tappable } from './Tappable';
import { RouteContext } from './view';

/**
 * Drops a view open over `anchor`, from its top edge and as wide as it, without dimming the page. Any tap
 * that the view doesn't take closes it.
 */
export function showAnchoredPanel<R = unknown>(anchor: Element, view: VNode): Route<R> {
  return pageStack.push<R>(<AnchoredPanel place={anchor.getBoundingClientRect()} view={view} />, {
    overlay: true,
    transition: 'none',
  });
}

function AnchoredPanel({ place, view }: { place: DOMRect; view: VNode }) {
  const route = useContext(RouteContext);
  const { left, top, width } = place;
  return (
    <Tappable class="h-full" onTap={() => route?.close()}>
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
