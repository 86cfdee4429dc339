import type { ComponentChildren } from 'preact';
import { moveFocus } from './moveFocus';
import type { TabController } from './TabController';
import { Tappable } from './Tappable';
import { calm } from './transitions';
import { ViewState, view } from './view';

interface TabStripProps {
  labels: ComponentChildren[];
  controller?: TabController;
  /** Index of the selected tab. Only needed without a controller. */
  index?: number;
  /** Called on every tap, even on the selected tab. */
  onTap?: (index: number) => void;
  /** True if tabs are as wide as their labels and the strip scrolls. By default, all tabs have the same width. */
  scrollable?: boolean;
  class?: string;
  /** Classes of each tab. Use `aria-selected:…` to style the selected tab. */
  tabClass?: string;
  /**
   * Classes for the line under the selected label. By default, there is no line. With `w-full`, the line is as wide as
   * the label.
   */
  markClass?: string;
}

export function TabStrip(props: TabStripProps) {
  // A new controller means a new set of tabs, so the old state is dropped.
  return <Strip key={props.controller ?? 'own'} {...props} />;
}

const Strip = view(() => new TabStripState());

class TabStripState extends ViewState<TabStripProps> {
  private strip!: HTMLElement;
  private mark: HTMLElement | null = null;
  private shown = 0;
  /** Position and width (px) of the line under the previously selected tab. */
  private markBefore?: { left: number; width: number };

  private get index() {
    return this.props.controller?.index ?? this.props.index ?? 0;
  }

  override initState() {
    const { controller } = this.props;
    if (controller) this.redrawWith(controller);
    this.shown = this.index;
  }

  override didMount() {
    // The first tab is visible anyway, and measuring it would slow down the startup.
    if (this.index) this.reveal('instant');
  }

  override didUpdate() {
    if (this.shown === this.index) return;
    this.shown = this.index;
    this.reveal(calm() ? 'instant' : 'smooth');
    const place = this.measureMark();
    if (this.markBefore && place && !calm()) this.slideMark(this.markBefore, place);
  }

  private measureMark() {
    if (!this.mark) return undefined;
    const { left, width } = this.mark.getBoundingClientRect();
    return { left: left + this.strip.scrollLeft, width };
  }

  private slideMark(from: { left: number; width: number }, to: { left: number; width: number }) {
    const start = `translateX(${from.left - to.left}px) scaleX(${from.width / to.width})`;
    this.mark?.animate([{ transform: start }, { transform: 'none' }], { duration: 250, easing: 'ease-out' });
  }

  /** Scrolls the strip so that the selected tab is as close to the middle as possible. */
  private reveal(behavior: ScrollBehavior) {
    const tab = this.strip.children[this.index] as HTMLElement | undefined;
    if (!tab || !this.props.scrollable) return;
    const left = tab.offsetLeft - (this.strip.clientWidth - tab.offsetWidth) / 2;
    this.strip.scrollTo({ left, behavior });
  }

  private tap(index: number) {
    this.props.controller?.select(index);
    this.props.onTap?.(index);
  }

  build() {
    const { labels, scrollable, class: names, tabClass, markClass } = this.props;
    if (this.shown !== this.index) this.markBefore = this.measureMark();
    const sideways =
      'overflow-x-auto overscroll-x-contain [scrollbar-width:none] [&::-webkit-scrollbar]:hidden';
    return (
      <div
        ref={(strip) => {
          if (strip) this.strip = strip;
        }}
        role="tablist"
        class={`relative flex ${scrollable ? sideways : ''} ${names ?? ''}`}
        onKeyDown={moveFocus}
      >
        {labels.map((label, index) => (
          <Tappable
            key={index}
            role="tab"
            aria-selected={index === this.index}
            tabIndex={index === this.index ? 0 : -1}
            class={`flex justify-center ${scrollable ? 'shrink-0' : 'min-w-0 flex-1'} ${tabClass ?? ''}`}
            onTap={() => this.tap(index)}
          >
            <div class="relative flex min-w-0 items-center justify-center">
              {label}
              {markClass && index === this.index && (
                <div class="absolute inset-x-0 bottom-0 flex justify-center">
                  <div
                    ref={(mark) => {
                      this.mark = mark;
                    }}
                    class={`shrink-0 origin-left ${markClass}`}
                  />
                </div>
              )}
            </div>
          </Tappable>
        ))}
      </div>
    );
  }
}
