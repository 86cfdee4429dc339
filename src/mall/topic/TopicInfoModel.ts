import { GoodsListModel } from '@/models/GoodsListModel';
import { id, keys, lenientRecord, objects, raw, text } from '@/models/record';

/** A topic: a selection of products for an occasion, such as a new season. Contains one page of these products. */
export class TopicInfoModel extends lenientRecord({
  topic_id: id,
  ...keys(text, 'topic_title topic_description topic_image'),
  topic_type: { ...raw, lenient: (value) => (Array.isArray(value) ? value : undefined) },
  sub_goods: objects(GoodsListModel),
}) {}
