import { type Asking, askFor } from '@/common/ask';
import type { MaterialOrderModel, OrderStatusType } from './MaterialOrderModel';

/** Loads the code of the record for order details. Only an order's own page needs it. */
export const detailRecord = () => import('./MaterialOrderDetailModel');

const statusTexts: Partial<Record<OrderStatusType, string>> = {
  awaitPay: '待支付',
  paying: '支付确认中',
  awaitShip: '待发货',
  shipped: '待收货',
  unevaluate: '待点评',
  finished: '已完成',
};

/** The status of an order, for its row in a list and for its own page. */
export class MaterialOrderDataManager {
  orderStatusType: OrderStatusType;
  orderStatusText: string;

  constructor(readonly orderData: MaterialOrderModel) {
    const afterSale = afterSaleText(orderData);
    this.orderStatusType = afterSale ? 'returnGoods' : orderData.statusType;
    this.orderStatusText = afterSale ?? statusTexts[orderData.statusType]!;
  }

  async getOrderDetail(options: Asking = { toast: 'error' }) {
    const { order_id: id } = this.orderData;
    const { MaterialOrderDetailModel } = await detailRecord();
    const order = await askFor(MaterialOrderDetailModel, 'user/order/detail', { id }, options);
    // The mall has registered the payment by now.
    if (this.orderStatusType === 'paying' && order && order.pay_status !== '未付款')
      this.orderStatusType = 'awaitShip';
    return order;
  }
}

/** Returns the text for an order's refund or return, or undefined if the normal status is shown. */
function afterSaleText({ statusType, order_status, pay_status }: MaterialOrderModel) {
  if (statusType === 'awaitPay' || statusType === 'shipped') return undefined;
  const isReceived = statusType !== 'awaitShip';
  if (order_status === '退货' && isReceived) return pay_status === '已退款' ? '已退货' : '申请退货';
  if (order_status === '退货') return '申请退款';
  return order_status === '仅退款' && !isReceived ? '已退款' : undefined;
}
