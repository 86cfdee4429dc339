import { type Asking, askFor } from '@/common/ask';
import type { MaterialOrderModel, OrderStatusType } from './MaterialOrderModel';

/** Only an order's own page needs it. */
export const detailRecord = () => import('./MaterialOrderDetailModel');

const statusTexts: Partial<Record<OrderStatusType, string>> = {
  awaitPay: '待支付',
  paying: '支付确认中',
  awaitShip: '待发货',
  shipped: '待收货',
  unevaluate: '待点评',
  finished: '已完成',
};

/** How an order stands, for its row in a list and for its own page. */
export class MaterialOrderDataManager {
  orderStatusType: OrderStatusType;
  orderStatusText: string;

  constructor(readonly orderData: MaterialOrderModel) {
    const afterSale = afterSaleText(orderData);
    this.orderStatusType = afterSale ? 'returnGoods' : orderData.statusType;
    this.orderStatusText = afterSale ?? statusTexts[orderData.statusType]!;
  }

  /** All that the mall tells of the order. */
  async getOrderDetail(options: Asking = { toast: 'error' }) {
    const { order_id: id } = this.orderData;
    const { MaterialOrderDetailModel } = await detailRecord();
    const order = await askFor(MaterialOrderDetailModel, 'user/order/detail', { id }, options);
    // The mall knows of the payment by now.
    if (this.orderStatusType === 'paying' && order && order.pay_status !== '未付款')
      this.orderStatusType = 'awaitShip';
    return order;
  }
}

/** How the return or the refund of an order goes, once it has left the usual road. */
function afterSaleText({ statusType, order_status, pay_status }: MaterialOrderModel) {
  if (statusType === 'awaitPay' || statusType === 'shipped') return undefined;
  const isReceived = statusType !== 'awaitShip';
  if (order_status === '退货' && isReceived) return pay_status === '已退款' ? '已退货' : '申请退货';
  if (order_status === '退货') return '申请退款';
  return order_status === '仅退款' && !isReceived ? '已退款' : undefined;
}
