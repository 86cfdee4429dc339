import { cloneElement, type VNode } from 'preact';
import { onDrag } from './drag';
import { glide, halt } from './glide';
import type { Route } from './pageStack';
import { showDialog } from './showDialog';
import { ViewState, view } from './view';

/** Shows a view in a sheet at the bottom of the screen. The shopper closes it by pulling it down or tapping outside. */
export function showBottomSheet<R = unknown>(view: VNode): Route<R> {
  return showDialog<R>(<Sheet view={view} />, { align: 'bottom' });
}

const Sheet = view(() => new SheetState());

class SheetState extends ViewState<{ view: VNode }> {
  private element!: HTMLElement;

  override didMount() {
    const { element } = this;
    let grabbedAt = 0;
    let pulled = 0;
    let isPulling = false;
    // Otherwise, the browser would interrupt a pull that starts on a list, even if the list is too short to scroll.
    element.addEventListener('touchmove', (event) => isPulling && event.preventDefault(), { passive: false });
    this.own(
      onDrag(element, {
        // The sheet might still be springing back from an earlier pull.
        down: () => {
          grabbedAt = halt(element).m42;
        },
        accepts: (dx, dy) => dy > Math.abs(dx) || grabbedAt > 0,
        start: () => {
          isPulling = true;
        },
        move: (_dx, dy) => {
          pulled = Math.max(grabbedAt + dy, 0);
          element.style.transform = `translateY(${pulled}px)`;
        },
        end: (_speedX, speedY) => {
          isPulling = false;
          if (speedY > 0.5 || pulled > element.offsetHeight / 3) this.route.close();
          else glide(element, '');
        },
        leave: () => {
          if (grabbedAt) glide(element, '');
        },
      }),
    );
  }

  build() {
    return (
      <div
        ref={(element) => {
          if (element) this.element = element;
        }}
        class="flex max-h-full w-full touch-none flex-col overflow-hidden rounded-t-xl bg-panel pb-safe-bottom text-ink"
      >
        {cloneElement(this.props.view)}
      </div>
    );
  }
}
