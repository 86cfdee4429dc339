import { PhotoModel } from './PhotoModel';
import { id, int, keys, lenientRecord, real, text } from './record';

/** The cart line that buying goods at once makes. */
export class CartCreateModel extends lenientRecord({
  rec_id: id,
  rec_type: text,
  goods_id: id,
  ...keys(text, 'goods_sn goods_name'),
  ...keys(real, 'goods_price market_price'),
  ...keys(text, 'formated_goods_price formated_market_price'),
  goods_number: int,
  ...keys(text, 'goods_attr_id goods_attr subtotal'),
  img: PhotoModel,
}) {}
