import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import { ZelvoCacheNetImageView } from './ZelvoCacheNetImageView';

interface ZelvoGraphicCombinationCellViewProps {
  /** The path of a picture in the module or, if `isNetwork` is true, the URL of a picture on a server. */
  image: string;
  isNetwork?: boolean;
  name?: string;
  /** The number in the red badge on the icon. Above 99, the badge shows "99+". If it is 0, there is no badge. */
  quantity?: number;
  /** Size of the icon (px). */
  size?: number;
  textColor?: string;
  onTap?: () => void;
}

/** An icon with a caption below it, for grids of services or order states. */
export function ZelvoGraphicCombinationCellView({
  image,
  isNetwork,
  name,
  quantity = 0,
  size = 27,
  textColor,
  onTap,
}: ZelvoGraphicCombinationCellViewProps) {
  return (
    <Tappable class="flex min-w-0 flex-col items-center justify-center" onTap={onTap && (() => onTap())}>
      <div class="relative flex min-h-[35px] min-w-[35px] items-center justify-center">
        {isNetwork ? (
          <ZelvoCacheNetImageView url={image} width={size} height={size} class="rounded-full" />
        ) : (
          <AssetImage src={image} width={size} height={size} />
        )}
        {quantity > 0 && (
          <div class="absolute top-0 left-5 flex h-3.5 min-w-3.5 items-center justify-center rounded-full bg-RedColor px-[3px] text-[10px] leading-none text-TextWhiteColor">
            {quantity > 99 ? '99+' : quantity}
          </div>
        )}
      </div>
      {name !== undefined && (
        <div
          class="max-w-full truncate text-[11px] leading-[17px] text-TextBlackColor"
          style={{ color: textColor }}
        >
          {name}
        </div>
      )}
    </Tappable>
  );
}
