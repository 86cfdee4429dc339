import { ZelvoPrint } from '@/core/ZelvoPrint';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { MaterialOrderModel } from './MaterialOrderModel';
import { OrderRequest } from './OrderRequest';

/** What can be done about an order from its row; most states leave nothing to do. */
export const ZelvoMyOrderListCellBottomMenuView = view(() => new OrderMenuState());

class OrderMenuState extends ViewState<{ order: MaterialOrderModel }> {
  private get id() {
    return String(this.props.order.order_id);
  }

  private goToPayOrder = oneAtATime(async () => {
    // The page that will show the preview comes along meanwhile.
    pages.MaterialGoodsOrderCreatePage.fetch()?.catch(() => {});
    const { sec_id, extension_id } = this.props.order;
    const preview = await new OrderRequest().orderPay(this.id, { sec_id });
    if (!preview || !this.isOnTop) return;
    pageStack.push(
      <pages.MaterialGoodsOrderCreatePage data={preview} type={2} secId={extension_id} goodsId={this.id} />,
    );
  });

  private askToCancel() {
    showAlert({
      title: '提示',
      message: '确定取消订单吗？',
      buttons: [{ text: '取消' }, { text: '确定', onTap: () => new OrderRequest().cancelOrder(this.id) }],
    });
  }

  private confirmReceipt() {
    ZelvoPrint.log('确认收货');
    new OrderRequest().confirm(this.id);
  }

  build() {
    const { statusType } = this.props.order;
    if (statusType !== 'awaitPay' && statusType !== 'shipped') return null;
    return (
      <div class="-mb-1.5 flex justify-end gap-2 pt-1.5">
        {statusType === 'awaitPay' ? (
          <>
            <MenuButton text={S.order_cancel} onTap={() => this.askToCancel()} />
            <MenuButton text={S.order_pay} isAccent onTap={this.goToPayOrder} />
          </>
        ) : (
          <MenuButton text={S.tradeitem_receive} isAccent onTap={() => this.confirmReceipt()} />
        )}
      </div>
    );
  }
}

/** The finger finds more than the eye sees. */
function MenuButton({ text, isAccent, onTap }: { text: string; isAccent?: boolean; onTap: () => void }) {
  const look = isAccent
    ? 'border-ValueOrangeColor text-ValueOrangeColor'
    : 'border-LineColor text-TextBlackColor';
  return (
    <Tappable class="py-1.5 active:opacity-60" onTap={() => onTap()}>
      <div
        class={`flex h-[30px] min-w-20 items-center justify-center rounded-full border px-3 text-[13px] ${look}`}
      >
        {text}
      </div>
    </Tappable>
  );
}
