import { NetworkImage } from '@/toolkit/NetworkImage';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoCacheNetImageViewProps {
  url?: string;
  fit?: 'cover' | 'contain' | 'fill';
  width?: number;
  height?: number;
  /** Of the room that the picture gets; any but 1 takes the wide placeholder. */
  aspectRatio?: number;
  hidePlaceholder?: boolean;
  /** The picture appears slowly over the mark. */
  fade?: boolean;
  class?: string;
}

/** A picture of the mall's servers; the mall's own mark stands in its place until it is there. */
export function ZelvoCacheNetImageView({
  aspectRatio = 1,
  hidePlaceholder,
  ...rest
}: ZelvoCacheNetImageViewProps) {
  const { placeholderLarge, placeholderRect } = ZelvoViewConfig;
  const mark = aspectRatio === 1 ? placeholderLarge : placeholderRect;
  return <NetworkImage mark={hidePlaceholder ? undefined : mark} {...rest} />;
}
