import { fetched } from '@/common/fetched';
import { withLogin } from '@/common/withLogin';
import { amountText } from '@/kit/amountText';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { S } from '@/texts/S';
import { latestTap } from '@/toolkit/latestTap';
import { showBottomSheet } from '@/toolkit/showBottomSheet';
import { Tappable } from '@/toolkit/Tappable';
import type { PickUpProps } from './GiftCardGoodsListPickUpBottomSheetView';
import { GiftGoods } from './GiftGoods';

/** A list row for a product that a gift card can be exchanged for, with a button to order it. */
export function ZelvoGiftCardGoodsListCellView(props: PickUpProps) {
  const { goods_name, img, shop_price } = props.giftCardGoodsModel;
  return (
    <ZelvoCardShapedContainer>
      <GiftGoods img={img} name={goods_name}>
        <div class="text-TextRedColor">
          <span class="text-xs">{S.amount_unit}</span>
          <span class="font-bold">{amountText(shop_price)}</span>
        </div>
        <Tappable
          class="flex min-h-7 min-w-[75px] items-center justify-center rounded-full bg-RedButtonColor px-2 text-sm text-white"
          onTap={() => withLogin(() => pickUp(props))}
        >
          {S.go_pick_up}
        </Tappable>
      </GiftGoods>
    </ZelvoCardShapedContainer>
  );
}

const pickUp = latestTap(
  (_: PickUpProps) => fetched(import('./GiftCardGoodsListPickUpBottomSheetView')),
  (code, props) => code && showBottomSheet(<code.GiftCardGoodsListPickUpBottomSheetView {...props} />),
);
