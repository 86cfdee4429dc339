import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface ZelvoGraphicTextCombinatioViewProps {
  image: string;
  name: string;
  /** The text in the red badge on the icon. */
  quantity?: string;
  onTap?: () => void;
}

/**
 * An icon with a caption below it, for the bar at the bottom of a product page. For grids, use
 * `ZelvoGraphicCombinationCellView`.
 */
export function ZelvoGraphicTextCombinatioView({
  image,
  name,
  quantity,
  onTap,
}: ZelvoGraphicTextCombinatioViewProps) {
  return (
    <Tappable class="flex flex-col items-center gap-0.5" onTap={onTap && (() => onTap())}>
      <div class="relative">
        <AssetImage src={image} class="size-[22px]" />
        {quantity && (
          <div class="absolute -top-1 left-3.5 flex h-3.5 min-w-3.5 items-center justify-center rounded-full bg-RedColor px-[3px] text-[9px] leading-none text-TextWhiteColor">
            {quantity}
          </div>
        )}
      </div>
      <div class="text-[11px] text-TextBlackColor">{name}</div>
    </Tappable>
  );
}
