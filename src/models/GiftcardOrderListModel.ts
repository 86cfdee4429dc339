import { GiftcardGoodsListModel } from './GiftcardGoodsListModel';
import { id, keys, lenientRecord, text } from './record';

/** An order made with a gift card. Its "goods_list" is one object. */
export class GiftcardOrderListModel extends lenientRecord({
  card_no: text,
  order_id: id,
  ...keys(text, 'order_sn label_order_status order_status_code total_fee formated_total_fee'),
  goods_list: GiftcardGoodsListModel,
}) {}
