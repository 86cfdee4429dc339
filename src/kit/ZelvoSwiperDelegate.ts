import type { CarouselProps } from '@/toolkit/Carousel';

/** How a `ZelvoSwiperView` looks and moves. */
export type ZelvoSwiperDelegate = Omit<CarouselProps, 'count' | 'item'>;

const dots = (activeColor: string) => ({ activeColor, color: 'var(--color-DotUnselected)' });

export const ZelvoCommonBannerSwiperDelegate = (
  activeColor = 'var(--color-ThemeColor)',
): ZelvoSwiperDelegate => ({
  dots: dots(activeColor),
});

/** Returns the options for banners that change automatically. Set `loop` if there is more than one banner. */
export const ZelvoHomeBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({
  loop,
  interval: 4000,
  dots: dots('white'),
});

/** Returns the options for a vertical ticker, which moves automatically and can't be swiped. */
export const ZelvoVerticalSwiperDelegate = (): ZelvoSwiperDelegate => ({
  axis: 'y',
  interval: 4000,
  draggable: false,
});

/** Returns the options for banners without dots. Despite the name, they change only when the shopper swipes. */
export const ZelvoNoDotAutoBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({ loop });
