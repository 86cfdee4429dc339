import type { ComponentChildren } from 'preact';
import { GoodsLine } from '@/common/GoodsLine';
import { R } from '@/kit/R';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Goods } from '@/locallife/models/DiscountCardOrderModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

interface VoucherCardProps {
  shop?: string;
  state: string;
  goods?: Goods;
  onTap?: () => void;
  /** Content below the voucher, such as buttons. */
  children?: ComponentChildren;
}

/** A card that shows a voucher order: the store, the state of the order and the voucher. */
export const VoucherCard = ({ shop, state, goods, onTap, children }: VoucherCardProps) => (
  <ZelvoCardShapedContainer class="px-[15px]">
    <div class="flex items-center gap-1.5 border-b border-hairline py-2.5">
      <AssetImage src={R.assetsImagesOrluneShopManager} class="size-4" />
      <ZelvoText class="min-w-0 grow" textColorType="title" fontSize={14} maxLines={1}>
        {shop}
      </ZelvoText>
      <ZelvoText class="shrink-0" textColorType="description" fontSize={12}>
        {state}
      </ZelvoText>
    </div>
    <Tappable class="py-3" onTap={onTap}>
      <GoodsLine
        thumb={goods?.goods_thumb}
        name={goods?.goods_name}
        price={goods?.goods_price_formated}
        number={`X${goods?.goods_number ?? 0}`}
      />
    </Tappable>
    {children}
  </ZelvoCardShapedContainer>
);
