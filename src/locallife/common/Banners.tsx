import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoHomeBannerSwiperDelegate, type ZelvoSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { Tappable } from '@/toolkit/Tappable';
import type { Advertisement } from './openAdvertisement';

interface Banner extends Advertisement {
  /** The URL of the picture. Some endpoints send it as `pic`, others as `ad_code`. */
  pic?: string;
  ad_code?: string;
}

interface BannersProps {
  banners: Banner[];
  /** The CSS class that sets the aspect ratio. */
  class?: string;
  /** The options of the carousel. By default, the slides change automatically. */
  delegate?: ZelvoSwiperDelegate;
  onTap: (banner: Advertisement) => unknown;
}

export const Banners = ({
  banners,
  class: shape = 'aspect-[345/130]',
  delegate = ZelvoHomeBannerSwiperDelegate(banners.length > 1),
  onTap,
}: BannersProps) => (
  <ZelvoSwiperView
    class={`overflow-hidden rounded-[10px] ${shape}`}
    delegate={delegate}
    itemCount={banners.length}
    itemBuilder={(index) => (
      <Tappable class="size-full" aria-label={`活动${index + 1}`} onTap={() => onTap(banners[index]!)}>
        <ZelvoCacheNetImageView
          url={banners[index]!.pic ?? banners[index]!.ad_code}
          fit="fill"
          aspectRatio={345 / 130}
          class="size-full"
        />
      </Tappable>
    )}
  />
);
