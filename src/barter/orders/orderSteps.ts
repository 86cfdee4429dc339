import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { showAlert } from '@/toolkit/showAlert';
import { BarterUpOrderStatusRequest } from '../api/barterOrderRequests';
import { requestFailed } from '../common/requestFailed';
import type { X } from '../models/BarterOrderListModel';

/** What the list and the order's own page know alike. */
type Order = Pick<X, 'order_id' | 'seller' | 'pay_status' | 'merch_pay_status'> & { user_goods?: object };

const text = (texts: string[], status = -1) => texts[status] ?? '';

/** How far the seller is. */
export const sellerProgress = ({ merch_pay_status }: Order) =>
  text(['等待卖家确认', '卖家已确认', '卖家已发货', '卖家已确认收货', '已完成'], merch_pay_status);

/** How far the side is that has started the exchange. */
export const starterProgress = ({ pay_status }: Order) =>
  text(['待支付', '已支付', '买家已发货', '买家确认收货', '已完成'], pay_status);

/** Whether the exchange waits for the shopper's yes or no. */
export const canAnswer = ({ seller, merch_pay_status }: Order) => seller === 1 && merch_pay_status === 0;

/** Whether the shopper's own goods are to be sent. For value units alone nobody sends anything. */
export function canShip({ seller, pay_status, merch_pay_status = 0, user_goods }: Order) {
  if (!user_goods) return false;
  return seller === 1 ? merch_pay_status === 1 : seller === 0 && merch_pay_status >= 1 && pay_status === 1;
}

/** Whether the other side's goods are on their way. */
export const canConfirmReceipt = ({ seller, pay_status, merch_pay_status }: Order) =>
  seller === 1 ? pay_status === 2 : seller === 0 && merch_pay_status === 2;

/** Takes an exchange one step further, and tells a failure. */
export async function changeOrderState({ order_id }: Order, status: number, courier_number?: string) {
  const request = new BarterUpOrderStatusRequest({ status, orderid: order_id, courier_number });
  await ZelvoBaseApp.whileLoading(request.handle());
  if (!request.isSuccess()) tellFailure(request, requestFailed);
  return request.isSuccess();
}

/** A step that can't be taken back is asked for once more. */
export const confirmStep = (message: string, onConfirm: () => void) =>
  showAlert({
    title: '提示',
    message,
    buttons: [{ text: '取消' }, { text: '确认', strong: true, onTap: onConfirm }],
  });

export const stepQuestions = {
  agree: '确定同意该易物订单?',
  refuse: '确定拒绝该易物订单?',
  confirmReceipt: '确认收货',
};
