import { askFor } from '@/common/ask';
import type { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import type { MaterialOrderModel, OrderStatusType } from './MaterialOrderModel';

/** Only an order's own page needs it. */
export const detailRecord = () => import('./MaterialOrderDetailModel');

const statusTexts: Partial<Record<OrderStatusType, string>> = {
  awaitPay: '待支付',
  awaitShip: '待发货',
  shipped: '待收货',
  unevaluate: '待点评',
  finished: '已完成',
};

/** How an order stands, for its row in a list and for its own page; there also all that the mall tells of it. */
export class MaterialOrderDataManager {
  orderStatusType: OrderStatusType;
  orderStatusText: string;
  detailModel?: MaterialOrderDetailModel;

  constructor(readonly orderData: MaterialOrderModel) {
    const afterSale = afterSaleText(orderData);
    this.orderStatusType = afterSale ? 'returnGoods' : orderData.statusType;
    this.orderStatusText = afterSale ?? statusTexts[orderData.statusType]!;
  }

  /** Asks the mall until it has answered once. */
  async getOrderDetail() {
    const { order_id } = this.orderData;
    const { MaterialOrderDetailModel } = await detailRecord();
    this.detailModel ??= await askFor(
      MaterialOrderDetailModel,
      'user/order/detail',
      { id: order_id },
      { toast: 'error' },
    );
    return this.detailModel;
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
