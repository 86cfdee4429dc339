import type { JsonObject } from './json';
import { PhotoModel } from './PhotoModel';
import { id, int, keys, lenientRecord, readOnly, real, text } from './record';
import { sharedId } from './sharedId';

/** A product that is shown on a brand's page, on a topic's page or with a coupon. */
export class GoodsListModel extends lenientRecord({
  goods_id: id,
  id,
  ...keys(
    text,
    'name goods_managemode market_price shop_price promote_price promote_start_date promote_end_date',
  ),
  sales_volume: int,
  activity_type: text,
  object_id: id,
  saving_price: real,
  formatted_saving_price: text,
  ...keys(readOnly(text), 'vip pu shield_price'),
  img: PhotoModel,
}) {
  constructor(json: JsonObject = {}) {
    super(sharedId(json, 'goods_id'));
  }
}
