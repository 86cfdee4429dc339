import { PhotoModel } from '@/models/PhotoModel';
import { id, int, keys, lenientRecord, real, text } from '@/models/record';

/** The product of a gift card order. */
class GiftcardGoodsListModel extends lenientRecord(
  {
    goods_id: id,
    ...keys(text, 'goods_name goods_attr goods_attr_id'),
    goods_number: int,
    subtotal: text,
    goods_price: real,
    formated_goods_price: text,
    img: PhotoModel,
  },
  { onlyObjects: true },
) {}

/** An order placed with a gift card. Despite its name, `goods_list` is a single product. */
export class GiftcardOrderListModel extends lenientRecord({
  card_no: text,
  order_id: id,
  ...keys(text, 'order_sn label_order_status order_status_code total_fee formated_total_fee'),
  goods_list: GiftcardGoodsListModel,
}) {}
