import { ZelvoPrint } from '@/core/ZelvoPrint';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import type { ViewState } from '@/toolkit/view';
import type { MaterialOrderModel } from './MaterialOrderModel';
import { OrderRequest } from './OrderRequest';

export async function pay(
  { order_id, sec_id, extension_id }: MaterialOrderModel,
  row: Pick<ViewState, 'isOnTop'>,
) {
  // The page that will show the preview comes along meanwhile.
  pages.MaterialGoodsOrderCreatePage.fetch()?.catch(() => {});
  const id = String(order_id);
  const preview = await new OrderRequest().orderPay(id, { sec_id });
  if (!preview || !row.isOnTop) return;
  pageStack.push(
    <pages.MaterialGoodsOrderCreatePage
      data={preview}
      type={2}
      secId={extension_id}
      orderSecId={sec_id}
      goodsId={id}
    />,
  );
}

export function cancel({ order_id }: MaterialOrderModel) {
  const confirm = () => new OrderRequest().cancelOrder(String(order_id));
  showAlert({
    title: '提示',
    message: '确定取消订单吗？',
    buttons: [{ text: '取消' }, { text: '确定', onTap: confirm }],
  });
}

export function confirmReceipt({ order_id }: MaterialOrderModel) {
  ZelvoPrint.log('确认收货');
  new OrderRequest().confirm(String(order_id));
}
