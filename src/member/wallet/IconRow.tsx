import type { ComponentChildren } from 'preact';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

export const IconRows = ({ children }: { children: ComponentChildren }) => (
  <div class="m-2.5 divide-y divide-hairline overflow-hidden rounded-lg bg-WhiteColor pl-[15px]">
    {children}
  </div>
);

interface IconRowProps {
  icon: string;
  title: string;
  /** Text at the end of the row, such as the number of coupons. */
  figure?: string;
  onTap: () => void;
}

/** A row with an icon and a title. A tap opens another page. */
export const IconRow = ({ icon, title, figure, onTap }: IconRowProps) => (
  <Tappable onTap={onTap}>
    <ZelvoRow class="min-h-[50px] gap-2.5 py-1" isShowRightArrow>
      <AssetImage src={ZelvoThemeAssets.usePictures(icon)} class="size-[26px]" />
      <span class="shrink-0 grow text-[15px] text-TextBlackColor">{title}</span>
      {/* Hidden in the prerendered page, which is the same for every shopper. */}
      <span class="text-right text-sm text-TextHintColor in-[#first-frame]:invisible">{figure}</span>
    </ZelvoRow>
  </Tappable>
);
