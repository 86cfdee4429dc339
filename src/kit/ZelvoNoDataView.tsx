import type { ComponentChildren } from 'preact';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoText } from './ZelvoText';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoNoDataViewProps {
  text?: string;
  imageName?: string;
  imageSize?: number;
  /** Called when the shopper taps the picture or the message, usually to reload the data. */
  onTap?: () => void;
  /** Content below the message. */
  children?: ComponentChildren;
}

/**
 * A picture and a message, shown in place of a list or page that has no data. The picture shrinks if there is little
 * space.
 */
export function ZelvoNoDataView(props: ZelvoNoDataViewProps) {
  const { text, imageName, imageSize = 180, onTap, children } = props;
  return (
    <div class="flex h-full min-h-0 flex-col items-center justify-center before:h-10 after:h-10">
      <Tappable class="flex min-h-0 max-w-full flex-col items-center" onTap={onTap}>
        <div class="flex min-h-0 max-w-full" style={{ width: imageSize, height: imageSize }}>
          <AssetImage src={imageName ?? ZelvoViewConfig.noDataImage} class="w-full" />
        </div>
        <ZelvoText fontSize={14} class="px-4 text-center">
          {text ?? ZelvoViewConfig.noDataTitle}
        </ZelvoText>
        {children}
      </Tappable>
    </div>
  );
}
