import { isObject, type JsonObject } from '@/models/json';
import { id, keys, lenientRecord, raw, text } from '@/models/record';
import { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';

/**
 * A video. If it is linked to a product, `link_data` is a record of that product. Otherwise `link_data` contains the
 * mall's data unchanged.
 */
export class VideoDetailModel extends lenientRecord({
  video_id: id,
  ...keys(text, 'video_title video_url video_description link_type video_thumb'),
  link_data: raw,
}) {
  constructor(json: JsonObject = {}) {
    super(json);
    if (this.link_type !== 'GOODS') return;
    const goods = this.link_data;
    this.link_data = isObject(goods) ? new VideoDetailLinkTypeGoodsModel(goods) : undefined;
  }
}
