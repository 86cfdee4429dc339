import { isObject, type JsonObject } from '@/models/json';
import { id, keys, lenientRecord, raw, text } from '@/models/record';
import { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';

/** A video. `link_data` is a record if the video is linked to a product; otherwise it is what the mall has sent. */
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
