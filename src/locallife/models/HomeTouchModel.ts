import { anyText, id, int, keys, list, readOnly, strictRecord, text } from '@/models/record';

/** A slide in the home page's carousel. `ad_type` determines what a tap opens (see `Advertisement`). */
class HomeBanner extends strictRecord({
  ad_id: id,
  ...keys(text, 'ad_name ad_code'),
  ad_type: int,
  ad_link: text,
  goods_id: id,
  goods_name: text,
  ...keys(id, 'seller_id custom_id'),
  sec_id: readOnly(anyText),
  ...keys(int, 'ad_width ad_height is_public media_type position_id'),
  ...keys(text, 'position_name position_desc position_style'),
  tc_id: id,
  ...keys(text, 'tc_type theme'),
  user_id: id,
}) {}

export class HomeTouchModel extends strictRecord({
  banner: list(HomeBanner),
  list: list(strictRecord(keys(text, 'name pic url'))),
}) {}
