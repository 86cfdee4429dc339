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
    // Usually, the keyboard opens after the field gets the focus, and the second listener then scrolls to the field.
    // The first listener is for a keyboard that is open already.
    this.own(this.props.focusNode.listen(() => this.showFieldAfter(300)));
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
    // The distance is rounded up to whole pixels, because browsers might ignore fractions of a pixel when they scroll.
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
