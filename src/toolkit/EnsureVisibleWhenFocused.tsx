import type { ComponentChildren } from 'preact';
import type { FocusNode } from './FocusNode';
import { keyboardInset } from './keyboardInset';
import type { Release } from './Lifetime';
import { ScrollController } from './ScrollController';
import { ViewState, view } from './view';

interface EnsureVisibleProps {
  /** The focus of the field inside. */
  focusNode: FocusNode;
  children: ComponentChildren;
}

/** Scrolls the list around a field just far enough that the whole field can be seen while it is typed into. */
export const EnsureVisibleWhenFocused = view(() => new EnsureVisibleState());

class EnsureVisibleState extends ViewState<EnsureVisibleProps> {
  private waiting?: Release;

  override initState() {
    // The keyboard may be about to open, or stay as it is when the focus only moves between fields.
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
    // Whole pixels: a browser may drop the rest of one.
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
