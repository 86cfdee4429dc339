import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoHomeBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import type { HomeCycleImageModel } from '@/models/HomeCycleImageModel';
import { dominantColor } from '@/platform/dominantColor';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

/** Fired when another banner appears at the top of the home page. `color` is the banner's main colour. */
export class ZelvoHomeBannerColorEvent {
  constructor(readonly color: string) {}
}

interface CarouselProps {
  homeCycleImages: HomeCycleImageModel[];
  /** Whether to fire a `ZelvoHomeBannerColorEvent` when another banner appears. */
  isColorPicking: boolean;
}

/**
 * The index of the banner that triggered the last colour event. If the carousel is mounted again, it starts with this
 * banner, because the page still has this banner's colour.
 */
let lastTold = 0;

export const ZelvoHomeCarouselCellView = view(() => new HomeCarouselCellViewState());

class HomeCarouselCellViewState extends ViewState<CarouselProps> {
  private first = lastTold;
  private colors: string[] = [];

  override didMount() {
    if (this.props.isColorPicking) this.pickColors();
  }

  /**
   * Loads the banners one after another and determines their colours. Loading all banners together would delay the
   * pictures on the screen.
   */
  private async pickColors() {
    try {
      for (const { photo } of this.props.homeCycleImages) {
        if (!this.mounted) return;
        this.colors.push(await dominantColor(photo!.url));
      }
    } catch {
      // If a banner's colour can't be determined, this banner and all later ones have no colour, and no event is fired
      // for them.
    }
  }

  private turnedTo(index: number) {
    const color = this.colors[index];
    if (!color) return;
    lastTold = index;
    ZelvoEventBus.eventBus.fire(new ZelvoHomeBannerColorEvent(color));
  }

  build() {
    const { homeCycleImages } = this.props;
    return (
      <div class="relative isolate px-2.5 pt-2.5">
        <div class="absolute inset-x-0 top-0 -z-10 h-[130px] rounded-b-[70px] bg-[#ff1616]" />
        <ZelvoSwiperView
          class="aspect-[2.5] overflow-hidden rounded-[5px]"
          delegate={ZelvoHomeBannerSwiperDelegate(homeCycleImages.length > 1)}
          index={this.first}
          itemCount={homeCycleImages.length}
          onIndexChanged={(index) => this.turnedTo(index)}
          itemBuilder={(index) => {
            const { photo, url, description } = homeCycleImages[index]!;
            return (
              <Tappable
                class="size-full"
                aria-label={description || `活动${index + 1}`}
                onTap={() => new ZelvoNativePagePlugin().gotoNativePageOpenType({ url })}
              >
                <ZelvoCacheNetImageView url={photo?.url} aspectRatio={2.5} class="size-full" />
              </Tappable>
            );
          }}
        />
      </div>
    );
  }
}
