import type { ComponentChildren } from 'preact';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoText } from './ZelvoText';
import { ZelvoViewConfig } from './ZelvoViewConfig';

interface ZelvoNoDataViewProps {
  text?: string;
  imageName?: string;
  imageSize?: number;
  /** Mostly: loads again. */
  onTap?: () => void;
  /** Below the text. */
  children?: ComponentChildren;
}

/** Stands in place of a list or page without data, in the middle of the room that it gets. */
export function ZelvoNoDataView(props: ZelvoNoDataViewProps) {
  const { text, imageName, imageSize = 180, onTap, children } = props;
  return (
    <div class="flex h-full items-center justify-center py-10">
      <Tappable class="flex flex-col items-center" onTap={onTap}>
        <AssetImage src={imageName ?? ZelvoViewConfig.noDataImage} width={imageSize} height={imageSize} />
        <ZelvoText fontSize={14} class="px-4 text-center">
          {text ?? ZelvoViewConfig.noDataTitle}
        </ZelvoText>
        {children}
      </Tappable>
    </div>
  );
}
