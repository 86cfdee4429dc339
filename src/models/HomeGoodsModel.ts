import { PhotoModel } from './PhotoModel';
import { id, keys, lenientRecord, text } from './record';

/** A product on the home page. */
export class HomeGoodsModel extends lenientRecord({
  id,
  goods_id: id,
  ...keys(text, 'name shop_price market_price promote_price brief'),
  img: PhotoModel,
}) {}
