import { id, int, keys, strictRecord, text } from '@/models/record';

/** An advertisement or a piece of news. */
export class HomeAdvNewsModel extends strictRecord({
  id,
  ...keys(text, 'title content description'),
  ad_type: int,
  ad_link: text,
  ...keys(id, 'goods_id seller_id custom_id'),
  ...keys(text, 'file_url add_time amity_time'),
  ...keys(int, 'type volume'),
}) {}
