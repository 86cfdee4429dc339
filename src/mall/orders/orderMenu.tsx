import { ZelvoPrint } from '@/core/ZelvoPrint';
import { pages } from '@/pages';
import { latestTap } from '@/toolkit/latestTap';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import type { ViewState } from '@/toolkit/view';
import type { MaterialOrderModel } from './MaterialOrderModel';
import { OrderRequest } from './OrderRequest';

type OrderButton = Pick<ViewState<{ order: MaterialOrderModel }>, 'props' | 'isOnTop'>;

export const pay = latestTap(
  ({ props }: OrderButton) => {
    // Preload the code of the checkout page while the request is running.
    pages.MaterialGoodsOrderCreatePage.fetch()?.catch(() => {});
    const { order_id, sec_id } = props.order;
    return new OrderRequest().orderPay(String(order_id), { sec_id });
  },
  (preview, { props, isOnTop }) => {
    if (!preview || !isOnTop) return;
    const { order_id, sec_id, extension_id } = props.order;
    pageStack.push(
      <pages.MaterialGoodsOrderCreatePage
        data={preview}
        type={2}
        secId={extension_id}
        orderSecId={sec_id}
        goodsId={String(order_id)}
      />,
    );
  },
);

export function cancel({ props }: OrderButton) {
  const confirm = () => new OrderRequest().cancelOrder(String(props.order.order_id));
  showAlert({
    title: '提示',
    message: '确定取消订单吗？',
    buttons: [{ text: '取消' }, { text: '确定', onTap: confirm }],
  });
}

export function confirmReceipt({ props }: OrderButton) {
  ZelvoPrint.log('确认收货');
  new OrderRequest().confirm(String(props.order.order_id));
}
