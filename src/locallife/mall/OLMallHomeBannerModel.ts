import { anyText, id, int, type Kind, keys, list, strictRecord, text, textOrEmpty } from '@/models/record';

/** A product that is shown below an advertisement. */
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

/** An advertisement, or a slide in the carousel. `ad_type` determines what a tap opens (see `Advertisement`). */
export class Adsense extends strictRecord({
  pic: text,
  adsense_id: id,
  link: text,
  ad_type: int,
  ...keys(id, 'seller_id goods_id custom_id'),
  sec_id: anyText,
  goods_list: list(GoodsList),
}) {}

/** A promoted product. `ad_name` is the title, and `ad_code` is the URL of the picture. */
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
/** A group of advertisements. The mall sometimes sends null for an empty group. */
const group: Kind<Adsense[]> = {
  ...adsenses,
  strict: (value, key) => adsenses.strict(value, key) ?? [],
} as Kind<Adsense[]>;

/** The content above the list of products on the mall tab, except for the flash sale. */
export class OLMallHomeBannerModel extends strictRecord({
  banner: adsenses,
  /**
   * The number of people who follow the mall. `browse_user` contains the pictures of some of them, or '' for a follower
   * without a picture.
   */
  browse: anyText,
  browse_user: list(textOrEmpty),
  adsense: list(group),
  promotion: strictRecord({ promotion: list(Promotion) }),
}) {
  get promotions() {
    return this.promotion?.promotion ?? [];
  }
}
