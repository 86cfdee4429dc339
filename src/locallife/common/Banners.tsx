import { type Advertisement, openAdvertisement } from '@/common/openAdvertisement';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoHomeBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { Tappable } from '@/toolkit/Tappable';

interface Banner extends Advertisement {
  /** Its picture, under one name or the other. */
  pic?: string;
  ad_code?: string;
}

/** Advertisements that take turns. */
export const Banners = ({ banners }: { banners: Banner[] }) => (
  <ZelvoSwiperView
    class="aspect-[345/130] overflow-hidden rounded-[10px]"
    delegate={ZelvoHomeBannerSwiperDelegate(banners.length > 1)}
    itemCount={banners.length}
    itemBuilder={(index) => (
      <Tappable
        class="size-full"
        aria-label={`活动${index + 1}`}
        onTap={() => openAdvertisement(banners[index]!)}
      >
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
