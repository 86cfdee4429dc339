import { fetched } from '@/common/fetched';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { MaterialOrderModel } from './MaterialOrderModel';

type OrderMenuActionType = 'pay' | 'cancel' | 'confirmReceipt';

/** What can be done about an order from its row; most states leave nothing to do. */
export const ZelvoMyOrderListCellBottomMenuView = view(() => new OrderMenuState());

class OrderMenuState extends ViewState<{ order: MaterialOrderModel }> {
  private act = oneAtATime(async (type: OrderMenuActionType) => {
    const menu = await fetched(import('./orderMenu'));
    await menu?.[type](this.props.order, this);
  });

  build() {
    const { statusType } = this.props.order;
    if (statusType !== 'awaitPay' && statusType !== 'shipped') return null;
    return (
      <div class="-mb-1.5 flex justify-end gap-2 pt-1.5">
        {statusType === 'awaitPay' ? (
          <>
            {this.button('cancel', S.order_cancel)}
            {this.button('pay', S.order_pay)}
          </>
        ) : (
          this.button('confirmReceipt', S.tradeitem_receive)
        )}
      </div>
    );
  }

  /** The finger finds more than the eye sees. */
  private button(type: OrderMenuActionType, text: string) {
    const look =
      type === 'cancel'
        ? 'border-LineColor text-TextBlackColor'
        : 'border-ValueOrangeColor text-ValueOrangeColor';
    return (
      <Tappable class="py-1.5 active:opacity-60" onTap={() => this.act(type)}>
        <div
          class={`flex h-[30px] min-w-20 items-center justify-center rounded-full border px-3 text-[13px] ${look}`}
        >
          {text}
        </div>
      </Tappable>
    );
  }
}
