import { NetworkImage } from '@/toolkit/NetworkImage';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoCacheNetImageViewProps {
  url?: string;
  fit?: 'cover' | 'contain' | 'fill';
  width?: number;
  height?: number;
  /** Selects the placeholder: a square picture for 1, a wide picture for any other value. */
  aspectRatio?: number;
  hidePlaceholder?: boolean;
  /** Whether the picture fades in over the placeholder. */
  fade?: boolean;
  class?: string;
}

/** A picture from a server. Until it has loaded, a placeholder is shown. */
export function ZelvoCacheNetImageView({
  aspectRatio = 1,
  hidePlaceholder,
  ...rest
}: ZelvoCacheNetImageViewProps) {
  const { placeholderLarge, placeholderRect } = ZelvoViewConfig;
  const mark = aspectRatio === 1 ? placeholderLarge : placeholderRect;
  return <NetworkImage mark={hidePlaceholder ? undefined : mark} {...rest} />;
}
