import { PhotoModel } from './PhotoModel';
import { id, keys, lenientRecord, text } from './record';

/** A goods entry of a group-buy section. */
export class GroupbuyGoodsListModel extends lenientRecord({
  id,
  ...keys(text, 'name shop_price market_price promote_price promote_start_date promote_end_date brief'),
  object_id: id,
  rec_type: text,
  img: PhotoModel,
}) {}
