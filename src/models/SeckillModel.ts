import { PhotoModel } from './PhotoModel';
import { id, int, keys, lenientRecord, objects, text } from './record';

/** A product in the flash sale. */
class SeckillGoodsListModel extends lenientRecord({
  spike_goods_id: id,
  goods_id: id,
  ...keys(text, 'goods_name shop_price market_price spike_price'),
  ...keys(int, 'spike_num spike_limit'),
  img: PhotoModel,
  sales_count: int,
}) {}

/** The flash sale on the home page. */
export class SeckillModel extends lenientRecord({
  ...keys(text, 'begin_time end_time'),
  goods_list: objects(SeckillGoodsListModel),
}) {}
