import { ZelvoThemeColor } from '@/kit/ZelvoThemeColor';
import { ZelvoViewConfig } from '@/kit/ZelvoViewConfig';
import { Dots } from '@/toolkit/Dots';
import { ViewState, view } from '@/toolkit/view';
import { ZoomGallery } from '@/toolkit/ZoomGallery';

/** Shows pictures full-screen, starting with the first. A tap closes the page. */
export const ZelvoImageGalleryPage = view(() => new ImageGalleryPageState());

class ImageGalleryPageState extends ViewState<{ images: string[] }> {
  private index = 0;

  private turn(index: number) {
    this.setState(() => (this.index = index));
  }

  build() {
    const { images } = this.props;
    return (
      <div class="relative h-full bg-black text-white">
        <ZoomGallery
          images={images}
          failed={ZelvoViewConfig.placeholderLarge}
          previous="上一张"
          next="下一张"
          onTap={() => this.route.close()}
          onIndexChanged={(index) => this.turn(index)}
        />
        <div class="pointer-events-none absolute inset-x-0 bottom-[calc(var(--spacing-safe-bottom)+20px)]">
          <Dots
            count={images.length}
            index={this.index}
            activeColor={ZelvoThemeColor.of('GoodsDotColor')!}
            color={ZelvoThemeColor.of('DotUnselected')!}
          />
        </div>
      </div>
    );
  }
}
