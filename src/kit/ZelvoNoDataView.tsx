import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoText } from './ZelvoText';
import { ZelvoViewConfig } from './ZelvoViewConfig';

export interface ZelvoNoDataViewProps {
  text?: string;
  imageName?: string;
  imageSize?: number;
  /** Mostly: loads again. */
  onTap?: () => void;
}

/** Stands in place of a list or page without data, in the middle of the room that it gets. */
export function ZelvoNoDataView({ text, imageName, imageSize = 180, onTap }: ZelvoNoDataViewProps) {
  return (
    <div class="flex h-full items-center justify-center py-10">
      <Tappable class="flex flex-col items-center" onTap={onTap}>
        <AssetImage src={imageName ?? ZelvoViewConfig.noDataImage} width={imageSize} height={imageSize} />
        <ZelvoText fontSize={14}>{text ?? ZelvoViewConfig.noDataTitle}</ZelvoText>
      </Tappable>
    </div>
  );
}
