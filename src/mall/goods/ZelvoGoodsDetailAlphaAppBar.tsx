import type { ScrollController } from '@/toolkit/ScrollController';
import type { TabController } from '@/toolkit/TabController';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

interface AlphaAppBarProps {
  tabController: TabController;
  tabs: string[];
  /** The scroll position of the first tab. The bar fades in while the product's pictures scroll away. */
  scroll: ScrollController;
  closeTap: () => void;
  /** Closes the product's video. Undefined if no video is playing. */
  videoCloseTap?: () => void;
}

/** The app bar with the tabs. Over the product's pictures, only the back arrow is visible. */
export const ZelvoGoodsDetailAlphaAppBar = view(() => new AlphaAppBarState());

class AlphaAppBarState extends ViewState<AlphaAppBarProps> {
  private bar!: HTMLElement;
  /** The bar's opacity on the first tab, from 0 to 255. */
  private alpha = 0;

  override initState() {
    this.own(this.props.scroll.listen(() => this.fade()));
    this.redrawWith(this.props.tabController);
  }

  private fade() {
    const part = Math.min(Math.max(this.props.scroll.offset / this.bar.offsetHeight, 0), 1);
    const alpha = Math.trunc(part * 255);
    if (alpha === this.alpha) return;
    this.setState(() => (this.alpha = alpha));
  }

  build() {
    const { tabController, tabs, closeTap, videoCloseTap } = this.props;
    const alpha = tabController.index === 0 ? this.alpha : 255;
    const opacity = alpha / 255;
    return (
      <div
        ref={(bar) => {
          if (bar) this.bar = bar;
        }}
        class={`absolute inset-x-0 top-0 pt-safe-top ${alpha ? '' : 'pointer-events-none'}`}
      >
        <div class="absolute inset-0 bg-WhiteColor" style={{ opacity: opacity ** 2 }} />
        <div class="relative flex h-14 items-center justify-center">
          {alpha > 0 && (
            <div style={{ opacity }}>
              <TabStrip
                controller={tabController}
                labels={tabs}
                scrollable
                class="h-11"
                tabClass="px-[min(16px,3vw)] text-TextColor aria-selected:font-bold aria-selected:text-TextBlackColor"
                markClass="h-[3px] w-full rounded-full bg-ThemeColor"
              />
            </div>
          )}
          <Tappable
            data-back
            class="pointer-events-auto absolute left-0 flex size-14 items-center justify-center"
            aria-label="返回"
            onTap={closeTap}
          >
            <div
              class="absolute size-9 rounded-full bg-IconBGTransparentColor"
              style={{ opacity: 1 - opacity }}
            />
            <svg
              viewBox="0 0 24 24"
              class={`relative size-6 fill-none stroke-2 ${alpha <= 120 ? 'stroke-white' : 'stroke-TextColor'}`}
              stroke-linecap="round"
              stroke-linejoin="round"
            >
              <path d="M14 5 7 12l7 7" />
            </svg>
          </Tappable>
          {videoCloseTap && (
            <Tappable
              class="pointer-events-auto absolute left-14 flex size-14 items-center justify-center"
              aria-label="关闭视频"
              onTap={videoCloseTap}
            >
              <svg viewBox="0 0 24 24" class="size-6 fill-none stroke-white stroke-2 drop-shadow-sm">
                <path d="M5 5l14 14M19 5 5 19" />
              </svg>
            </Tappable>
          )}
        </div>
      </div>
    );
  }
}
