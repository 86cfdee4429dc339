import type { ComponentChildren } from 'preact';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoText } from './ZelvoText';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoNoDataViewProps {
  text?: string;
  imageName?: string;
  imageSize?: number;
  /** Called on a tap. Usually it loads the data again. */
  onTap?: () => void;
  /** Shown below the text. */
  children?: ComponentChildren;
}

/**
 * A picture and a text, shown in place of a list or page without data. If there is little space, the picture becomes
 * smaller.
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
