import type { ComponentChildren } from 'preact';
import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface CellCardProps {
  title: string;
  /** Text of the link at the end of the title line. */
  more?: string;
  onMore?: () => void;
  children: ComponentChildren;
}

/** A section on the account page, with a title and an optional link. */
export const CellCard = ({ title, more, onMore, children }: CellCardProps) => (
  <div class="mx-2.5 overflow-hidden rounded-lg bg-WhiteColor text-TextBlackColor">
    <Tappable class="flex min-h-[45px] items-center gap-1 border-b border-hairline px-[15px]" onTap={onMore}>
      <span class="grow text-base font-bold">{title}</span>
      {more && <span class="text-[11px]">{more}</span>}
      {more && <AssetImage src={R.assetsImagesIconQorbixIconHeaderRightArrow} class="size-2.5" />}
    </Tappable>
    {children}
  </div>
);
