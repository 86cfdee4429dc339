import type { ComponentChildren } from 'preact';
import { Carousel } from '@/toolkit/Carousel';
import type { ZelvoSwiperDelegate } from './ZelvoSwiperDelegate';

interface ZelvoSwiperViewProps {
  delegate: ZelvoSwiperDelegate;
  itemCount: number;
  itemBuilder: (index: number) => ComponentChildren;
  /** Index of the item that is shown initially. */
  index?: number;
  onIndexChanged?: (index: number) => void;
  /** Classes for the size. */
  class?: string;
}

export function ZelvoSwiperView({ delegate, itemCount, itemBuilder, ...rest }: ZelvoSwiperViewProps) {
  return <Carousel {...delegate} count={itemCount} item={itemBuilder} {...rest} />;
}
