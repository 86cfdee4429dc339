import { PhotoModel } from './PhotoModel';
import { id, int, keys, lenientRecord, real, text } from './record';

/** The goods of a pick-up order. */
export class GiftcardGoodsListModel extends lenientRecord(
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
