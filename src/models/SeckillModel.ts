import { keys, lenientRecord, objects, text } from './record';
import { SeckillGoodsListModel } from './SeckillGoodsListModel';

/** The flash sale of the home feed. */
export class SeckillModel extends lenientRecord({
  ...keys(text, 'begin_time end_time'),
  goods_list: objects(SeckillGoodsListModel),
}) {}
