import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { BarterOrderRefreshEvent } from '@/barter/api/barterOrderRequests';
import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { requestFailed } from '../common/requestFailed';
import type { X } from '../models/BarterOrderListModel';

/** What the list and the order's own page know alike. */
type Order = Pick<X, 'order_id' | 'seller' | 'pay_status' | 'merch_pay_status'> & {
  user_goods?: object;
};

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

/** The mall's number for the step in which goods are sent. */
export const shipped = 2;

/** What two answers about an exchange differ in once it has gone on. */
export const progressOf = (order?: Order) => order && `${order.merch_pay_status} ${order.pay_status}`;

/** An exchange on a page. */
export interface OrderProps {
  order: Order;
  /** Whether it is still as the page shows it. */
  stillValid: () => Promise<boolean>;
}

interface Step {
  status: number;
  /** Of the parcel, if goods are sent. */
  courier_number?: string;
}

/** Takes an exchange one step further. `question` comes first and can still change the step; false: nothing is done. */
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
