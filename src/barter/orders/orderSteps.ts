import { BarterOrderRefreshEvent } from '@/barter/api/barterOrderRequests';
import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { requestFailed } from '../common/requestFailed';
import type { X } from '../models/BarterOrderListModel';

/** The keys that the functions below need. Both the list of exchanges and the details page have them. */
type Order = Pick<X, 'order_id' | 'seller' | 'pay_status' | 'merch_pay_status'> & {
  user_goods?: object;
};

const text = (texts: string[], status = -1) => texts[status] ?? '';

/** Returns a label for the seller's progress. */
export const sellerProgress = ({ merch_pay_status }: Order) =>
  text(['等待卖家确认', '卖家已确认', '卖家已发货', '卖家已确认收货', '已完成'], merch_pay_status);

/** Returns a label for the progress of the buyer, who has offered the exchange. */
export const starterProgress = ({ pay_status }: Order) =>
  text(['待支付', '已支付', '买家已发货', '买家确认收货', '已完成'], pay_status);

/** Returns whether the shopper can accept or refuse the exchange. */
export const canAnswer = ({ seller, merch_pay_status }: Order) => seller === 1 && merch_pay_status === 0;

/**
 * Returns whether the shopper can report that they have sent their goods. The module offers this step only if both
 * sides give goods, not if the buyer pays with value units alone.
 */
export function canShip({ seller, pay_status, merch_pay_status = 0, user_goods }: Order) {
  if (!user_goods) return false;
  return seller === 1 ? merch_pay_status === 1 : seller === 0 && merch_pay_status >= 1 && pay_status === 1;
}

/** Returns whether the shopper can confirm that the other side's goods have arrived. */
export const canConfirmReceipt = ({ seller, pay_status, merch_pay_status }: Order) =>
  seller === 1 ? pay_status === 2 : seller === 0 && merch_pay_status === 2;

/** The `status` that means "goods sent". */
export const shipped = 2;

/** Returns a string that changes with every step of an exchange. It is used to check whether a page is up to date. */
export const progressOf = (order?: Order) => order && `${order.merch_pay_status} ${order.pay_status}`;

export interface OrderProps {
  order: Order;
  /** Returns whether the page still shows the current progress of the exchange. */
  stillValid: () => Promise<boolean>;
}

interface Step {
  status: number;
  /** The waybill number. Only needed when the shopper has sent their goods. */
  courier_number?: string;
}

/**
 * Sends the next step of an exchange to the mall. Before that, `question` can ask the shopper for confirmation, or add
 * data to the step, such as the waybill number. If `question` returns a falsy value, nothing is sent.
 */
export function changeOrderState(
  { order, stillValid }: OrderProps,
  { status, courier_number }: Step,
  question?: (step: Step) => Promise<unknown>,
) {
  const step = { token: ZelvoBaseApp.getToken(), status, orderid: order.order_id, courier_number };
  return change(new BarterOrderRefreshEvent(order.order_id), call('barter/order/uporderstatus', step), {
    ...requestFailed,
    letsTaps: true,
    question: question && (() => question(step)),
    stillValid,
  });
}
