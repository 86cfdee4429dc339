import type { ComponentChildren } from 'preact';
import type { FocusNode } from './FocusNode';
import { keyboardInset } from './keyboardInset';
import type { Release } from './Lifetime';
import { ScrollController } from './ScrollController';
import { ViewState, view } from './view';

interface EnsureVisibleProps {
  /** The focus node of the text field inside. */
  focusNode: FocusNode;
  children: ComponentChildren;
}

/**
 * A wrapper for a text field. When the field gets the focus, the list around it scrolls just far enough to show the
 * whole field.
 */
export const EnsureVisibleWhenFocused = view(() => new EnsureVisibleState());

class EnsureVisibleState extends ViewState<EnsureVisibleProps> {
  private waiting?: Release;

  override initState() {
    // When the field gets the focus, the keyboard usually opens and covers part of the list. So the list waits 300 ms
    // for the keyboard before it scrolls.
    this.own(this.props.focusNode.listen(() => this.showFieldAfter(300)));
    // Once the keyboard has opened, the list can scroll immediately.
    this.own(keyboardInset.listen(() => this.showFieldAfter(0)));
  }

  private showFieldAfter(ms: number) {
    this.waiting?.();
    this.waiting = this.after(ms, () => this.showField());
  }

  private showField() {
    const { element, focused } = this.props.focusNode;
    const scroller = focused && scrollerAround(element!);
    if (!scroller) return;
    const { offsetTop, height } = visualViewport!;
    const seen = scroller.getBoundingClientRect();
    const field = element!.getBoundingClientRect();
    const above = field.top - Math.max(seen.top, offsetTop);
    const below = field.bottom - Math.min(seen.bottom, offsetTop + height);
    // `way` is the distance to scroll, which is negative if the list has to scroll up. The distance is rounded away
    // from 0, because browsers might ignore fractions of a pixel. The edge of the field would then stay hidden.
    const way = above < 0 ? Math.floor(above) : Math.max(Math.ceil(below), 0);
    if (!way) return;
    const scroll = new ScrollController();
    scroll.attach(scroller, 'y');
    scroll.animateTo(scroll.offset + way, 100);
  }

  build() {
    return this.props.children;
  }
}

function scrollerAround(element: HTMLElement): HTMLElement | null {
  let scroller = element.parentElement;
  while (scroller && !/auto|scroll/.test(getComputedStyle(scroller).overflowY)) {
    scroller = scroller.parentElement;
  }
  return scroller;
}
