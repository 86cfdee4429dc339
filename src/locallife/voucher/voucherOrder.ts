import { dayText } from '@/common/dayText';
import { isPaid } from '@/common/payment/paidOrders';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoDateTimeFormatUtil } from '@/kit/ZelvoDateTimeFormatUtil';
import type { DiscountCardOrderModel } from '@/locallife/models/DiscountCardOrderModel';

interface VoucherOrderState {
  text: string;
  /** The label of the button for paying, using the voucher or reviewing it. */
  action?: '去付款' | '提货券' | '去点评';
  /** True if the voucher has been used. If so, its expiry date is hidden. */
  isUsed?: boolean;
}

/** Returns the state of a voucher order, based on the words that the mall sends, such as "已付款". */
export function stateOf(order: DiscountCardOrderModel): VoucherOrderState {
  const { order_status = '', pay_status, shipping_status, is_comment, is_invalid } = order;
  if (!['已确认', '已分单'].includes(order_status)) return { text: order_status };
  if (pay_status !== '已付款')
    return isPaid(new OrderListRefreshEvent(order.order_id))
      ? { text: '支付确认中' }
      : { text: '未付款', action: '去付款' };
  if (shipping_status === '已收货')
    return is_comment === '已点评'
      ? { text: '已完成', isUsed: true }
      : { text: '未点评', action: '去点评', isUsed: true };
  return is_invalid === '未失效' ? { text: '未使用', action: '提货券' } : { text: '已失效' };
}

/** Returns the expiry date in the form "2021-3-5 09:07:00 到期", or '' if the order doesn't expire. */
export function expiryOf({ invalid_time }: DiscountCardOrderModel) {
  if (!invalid_time) return '';
  const end = new Date(invalid_time * 1000);
  const time = ZelvoDateTimeFormatUtil.zvFormatDate(end, ['HH', ':', 'nn', ':', 'ss']);
  return `${dayText(end)} ${time} 到期`;
}
