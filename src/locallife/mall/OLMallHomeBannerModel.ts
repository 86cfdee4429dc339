import { anyText, id, int, type Kind, keys, list, strictRecord, text, textOrEmpty } from '@/models/record';

/** A product below an advertisement. */
export class GoodsList extends strictRecord({
  ...keys(id, 'goods_id cat_id user_cat user_id'),
  ...keys(text, 'goods_sn goods_name'),
  click_count: int,
  brand_id: id,
  provider_name: text,
  ...keys(int, 'sales_volume goods_number'),
  ...keys(text, 'market_price shop_price promote_price'),
  ...keys(int, 'promote_start_date promote_end_date'),
  ...keys(text, 'goods_thumb goods_img original_img'),
}) {}

/** A slide or an advertisement. `ad_type` tells which of its ids or links a tap opens. */
export class Adsense extends strictRecord({
  pic: text,
  adsense_id: id,
  link: text,
  ad_type: int,
  ...keys(id, 'seller_id goods_id custom_id'),
  sec_id: anyText,
  goods_list: list(GoodsList),
}) {}

/** A promoted product. `ad_code` is its picture, `ad_name` its title. */
export class Promotion extends strictRecord({
  ...keys(id, 'ad_id position_id'),
  media_type: int,
  ...keys(text, 'ad_link ad_code ad_name goods_name'),
  ad_type: int,
  ...keys(id, 'goods_id seller_id custom_id user_id'),
  position_name: text,
  ...keys(int, 'ad_width ad_height'),
  ...keys(text, 'position_desc position_style'),
  is_public: int,
  theme: text,
  tc_id: id,
  tc_type: text,
}) {}

const adsenses = list(Adsense);
/** A group of advertisements. The mall may send null for a group without any. */
const group: Kind<Adsense[]> = {
  ...adsenses,
  strict: (value, key) => adsenses.strict(value, key) ?? [],
} as Kind<Adsense[]>;

/** What the mall tab shows above its list of products, apart from the flash sale. */
export class OLMallHomeBannerModel extends strictRecord({
  banner: adsenses,
  /** How many people follow the mall, and the pictures of some of them: '' for a follower without one. */
  browse: anyText,
  browse_user: list(textOrEmpty),
  adsense: list(group),
  promotion: strictRecord({ promotion: list(Promotion) }),
}) {
  get promotions() {
    return this.promotion?.promotion ?? [];
  }
}
