import { isPaid } from '@/common/payment/paidOrders';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { anyText, id, int, type Kind, keys, list, readOnly, strictRecord, text } from '@/models/record';

/**
 * The status of an order. `all` stands for the unfiltered list. `paying` means that the shopper has paid with WeChat,
 * but the mall hasn't registered the payment yet.
 */
export type OrderStatusType =
  | 'all'
  | 'awaitPay'
  | 'paying'
  | 'awaitShip'
  | 'shipped'
  | 'finished'
  | 'returnGoods'
  | 'unevaluate'
  | 'invalid'
  | 'canceled';

export class OrderListGoodsModel extends strictRecord({
  order_id: id,
  goods_number: int,
  goods_id: id,
  ...keys(text, 'goods_name goods_attr goods_price goods_thumb goods_price_formated'),
}) {}

/**
 * A value that is sent back to the mall when the shopper pays for the order. If the value is missing, the mall expects
 * the string "null".
 */
const echoed: Kind<string, string> = {
  ...anyText,
  strict: (value, key) => anyText.strict(value, key) ?? 'null',
};

/** An order, as it is shown in the order list. */
export class MaterialOrderModel extends strictRecord({
  ...keys(readOnly(echoed), 'sec_id extension_id'),
  goods_total_amount: readOnly(anyText),
  order_id: id,
  ...keys(text, 'order_sn order_status shipping_name shipping_id pay_status goods_amount order_amount'),
  ...keys(text, 'add_time shipping_status money_paid shipping_fee extension_code invoice_no'),
  ...keys(text, 'is_comment is_invalid'),
  goods: list(OrderListGoodsModel),
  shop_name: text,
  total_number: int,
  ...keys(text, 'goods_amount_formated money_paid_formated order_amount_formated shipping_fee_formated'),
  ...keys(text, 'total_amount total_amount_formated shipping_relname'),
}) {
  /** Determines the status from the mall's status texts. "Unpaid" takes priority over "shipped". */
  get statusType(): OrderStatusType {
    if (this.pay_status === '未付款')
      return isPaid(new OrderListRefreshEvent(this.order_id)) ? 'paying' : 'awaitPay';
    if (this.shipping_status === '已发货') return 'shipped';
    if (this.shipping_status === '已收货') return this.is_comment === '未点评' ? 'unevaluate' : 'finished';
    return 'awaitShip';
  }
}
