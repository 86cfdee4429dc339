import type { CarouselProps } from '@/toolkit/Carousel';

/** How a `ZelvoSwiperView` behaves. */
export type ZelvoSwiperDelegate = Omit<CarouselProps, 'count' | 'item'>;

const dots = (activeColor: string) => ({ activeColor, color: 'var(--color-DotUnselected)' });

export const ZelvoCommonBannerSwiperDelegate = (
  activeColor = 'var(--color-ThemeColor)',
): ZelvoSwiperDelegate => ({
  dots: dots(activeColor),
});

/** Advances by itself; `loop` where there is more than one banner. */
export const ZelvoHomeBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({
  loop,
  interval: 4000,
  dots: dots('white'),
});

/** A ticker, moved by time alone. */
export const ZelvoVerticalSwiperDelegate = (): ZelvoSwiperDelegate => ({
  axis: 'y',
  interval: 4000,
  draggable: false,
});

/** Moved by hand alone, and without dots. */
export const ZelvoNoDotAutoBannerSwiperDelegate = (loop: boolean): ZelvoSwiperDelegate => ({ loop });
