import { fetched } from '@/common/fetched';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { MaterialOrderModel } from './MaterialOrderModel';

interface OrderProps {
  order: MaterialOrderModel;
}

/** The buttons in an order's row. Only unpaid and shipped orders have buttons. */
export function ZelvoMyOrderListCellBottomMenuView({ order }: OrderProps) {
  const { statusType } = order;
  if (statusType !== 'awaitPay' && statusType !== 'shipped') return null;
  return (
    <div class="-mb-1.5 flex justify-end gap-2 pt-1.5">
      {statusType === 'awaitPay' ? (
        <>
          <MenuButton type="cancel" text={S.order_cancel} order={order} />
          <MenuButton type="pay" text={S.order_pay} order={order} />
        </>
      ) : (
        <MenuButton type="confirmReceipt" text={S.tradeitem_receive} order={order} />
      )}
    </div>
  );
}

interface MenuButtonProps extends OrderProps {
  type: 'pay' | 'cancel' | 'confirmReceipt';
  text: string;
}

const MenuButton = view(() => new MenuButtonState());

class MenuButtonState extends ViewState<MenuButtonProps> {
  private act = oneAtATime(async () => {
    const menu = await fetched(import('./orderMenu'));
    await menu?.[this.props.type](this);
  });

  build() {
    const { type, text } = this.props;
    const look =
      type === 'cancel'
        ? 'border-LineColor text-TextBlackColor'
        : 'border-ValueOrangeColor text-ValueOrangeColor';
    // The padding makes the tap area larger than the visible button.
    return (
      <Tappable class="py-1.5" onTap={this.act}>
        <div
          class={`flex h-[30px] min-w-20 items-center justify-center rounded-full border px-3 text-[13px] ${look}`}
        >
          {text}
        </div>
      </Tappable>
    );
  }
}
