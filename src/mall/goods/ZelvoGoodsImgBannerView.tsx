import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoRouteAnimateUtil } from '@/kit/ZelvoRouteAnimateUtil';
import { ZelvoCommonBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import type { PhotoModel } from '@/models/PhotoModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** The product's pictures, in a square as wide as the screen. Tapping a picture opens the gallery. */
export function ZelvoGoodsImgBannerView({ pictures }: { pictures: PhotoModel[] }) {
  const images = pictures.map((picture) => picture.url);
  return (
    <div class="aspect-square bg-CommonBGColor">
      {images.length > 0 && (
        <ZelvoSwiperView
          delegate={ZelvoCommonBannerSwiperDelegate('var(--color-GoodsDotColor)')}
          itemCount={images.length}
          itemBuilder={(index) => (
            <Tappable
              class="size-full"
              aria-label="查看大图"
              onTap={() =>
                pageStack.push(
                  <pages.ZelvoImageGalleryPage images={images} />,
                  ZelvoRouteAnimateUtil.createScaleTransition(),
                )
              }
            >
              <ZelvoCacheNetImageView url={images[index]} class="size-full" />
            </Tappable>
          )}
        />
      )}
    </div>
  );
}
