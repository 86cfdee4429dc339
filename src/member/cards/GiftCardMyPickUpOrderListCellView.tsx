import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { S } from '@/texts/S';
import { Tappable } from '@/toolkit/Tappable';
import type { GiftcardOrderListModel } from './GiftcardOrderListModel';
import { GiftGoods } from './GiftGoods';

interface PickUpOrderCellProps {
  giftCardOrderListModel: GiftcardOrderListModel;
  /**
   * Called when the shopper taps the button to confirm that the parcel has arrived. The callback has to send the
   * confirmation to the mall.
   */
  onSucceed: () => void;
}

/** A list row for an order placed with a gift card. */
export function GiftCardMyPickUpOrderListCellView({
  giftCardOrderListModel,
  onSucceed,
}: PickUpOrderCellProps) {
  const { card_no, goods_list, order_status_code, label_order_status } = giftCardOrderListModel;
  return (
    <ZelvoCardShapedContainer>
      <GiftGoods img={goods_list?.img} name={goods_list?.goods_name}>
        <div class="min-w-0 text-xs wrap-anywhere text-TextHintColor">
          {S.card_number}
          <span class="inline-block">{card_no}</span>
        </div>
        {order_status_code === 'shipped' ? (
          <Tappable
            class="shrink-0 rounded-full bg-RedButtonColor px-3 text-[13px] leading-[26px] text-white"
            onTap={onSucceed}
          >
            {S.confirm_receive_order}
          </Tappable>
        ) : (
          <div class="shrink-0 text-[13px] text-TextRedColor">{label_order_status}</div>
        )}
      </GiftGoods>
    </ZelvoCardShapedContainer>
  );
}
