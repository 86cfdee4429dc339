import { type Asking, askFor } from '@/common/ask';
import type { MaterialOrderModel, OrderStatusType } from './MaterialOrderModel';

/** Loads the code of `MaterialOrderDetailModel`. Only the order details page needs this code, not the order list. */
export const detailRecord = () => import('./MaterialOrderDetailModel');

const statusTexts: Partial<Record<OrderStatusType, string>> = {
  awaitPay: '待支付',
  paying: '支付确认中',
  awaitShip: '待发货',
  shipped: '待收货',
  unevaluate: '待点评',
  finished: '已完成',
};

/** Determines an order's status, and the status label in the order list. */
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
    // If the order is no longer unpaid, the mall has registered the payment in the meantime.
    if (this.orderStatusType === 'paying' && order && order.pay_status !== '未付款')
      this.orderStatusType = 'awaitShip';
    return order;
  }
}

/** Returns the status label for a refund or return. Returns undefined if the order's normal status is shown instead. */
function afterSaleText({ statusType, order_status, pay_status }: MaterialOrderModel) {
  if (statusType === 'awaitPay' || statusType === 'shipped') return undefined;
  const isReceived = statusType !== 'awaitShip';
  if (order_status === '退货' && isReceived) return pay_status === '已退款' ? '已退货' : '申请退货';
  if (order_status === '退货') return '申请退款';
  return order_status === '仅退款' && !isReceived ? '已退款' : undefined;
}
