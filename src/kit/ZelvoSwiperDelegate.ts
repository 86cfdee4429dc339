import type { CarouselProps } from '@/toolkit/Carousel';

/** The options of a `ZelvoSwiperView`. */
export type ZelvoSwiperDelegate = Omit<CarouselProps, 'count' | 'item'>;

const dots = (activeColor: string) => ({ activeColor, color: 'var(--color-DotUnselected)' });

export const ZelvoCommonBannerSwiperDelegate = (
  activeColor = 'var(--color-ThemeColor)',
): ZelvoSwiperDelegate => ({
  dots: dots(activeColor),
});

/** Returns the options for banners that change by themselves. Set `loop` if there are several. */
export const ZelvoHomeBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({
  loop,
  interval: 4000,
  dots: dots('white'),
});

/** Returns the options for a ticker, which changes by itself and can't be swiped. */
export const ZelvoVerticalSwiperDelegate = (): ZelvoSwiperDelegate => ({
  axis: 'y',
  interval: 4000,
  draggable: false,
});

/** Returns the options for banners without dots, which change only when they are swiped. */
export const ZelvoNoDotAutoBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({ loop });
