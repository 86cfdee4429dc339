import { PhotoModel } from '@/models/PhotoModel';
import { id, lenientRecord, real, text } from '@/models/record';

/** A product that a gift card can be exchanged for. */
export class GiftcardGoodsModel extends lenientRecord({
  goods_id: id,
  goods_name: text,
  img: PhotoModel,
  allow_pick_up: text,
  shop_price: real,
  formatted_shop_price: text,
}) {}
