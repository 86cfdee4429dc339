import { PhotoModel } from './PhotoModel';
import {
  anyText,
  id,
  int,
  keys,
  list,
  numberText,
  raw,
  readOnly,
  required,
  strictRecord,
  text,
  textOrEmpty,
} from './record';
import { ZelvoModelDataParseUtil } from './ZelvoModelDataParseUtil';

/** The flash sale of a product. If the product isn't in a flash sale, `id` is missing. */
export class OLGoodsSeckillModel extends strictRecord({
  ...keys(id, 'id sec_id tb_id goods_id'),
  ...keys(text, 'sec_price sec_num sec_limit begin_time end_time title start_time acti_time'),
}) {
  /** When the sale ends, in seconds since 1970. */
  get end() {
    return ZelvoModelDataParseUtil.parseInt(this.end_time);
  }
}

export class OLMaterialDetialGoodsInfo extends strictRecord({
  goods_label: readOnly(list(textOrEmpty)),
  goods_id: id,
  is_support: readOnly(int),
  cat_id: id,
  goods_name: text,
  brand_id: id,
  ...keys(text, 'goods_price market_price'),
  stock: required(numberText),
  ...keys(text, 'goods_desc desc_mobile goods_brief'),
  sales: int,
  goods_thumb: text,
  ...keys(int, 'model_attr goods_type is_on_sale review_status'),
  ...keys(text, 'promote_price product_price product_promote_price'),
  ...keys(int, 'promote_start_date promote_end_date'),
  goods_video: text,
  ...keys(int, 'cloud_id is_real is_shipping add_time'),
  ...keys(text, 'goods_sn extension_code'),
  freight: int,
  shipping_fee: text,
  ...keys(int, 'product_id is_xiangou xiangou_start_date xiangou_end_date xiangou_num tid'),
  ...keys(text, 'goods_weight dis_commission'),
  is_distribution: int,
  ...keys(text, 'goods_price_formated market_price_formated'),
  is_collect: int,
  seckill: readOnly(required(OLGoodsSeckillModel)),
  ...keys(readOnly(int), 'is_best is_hot is_new'),
  commitment: readOnly(text),
}) {
  /** Whether the product is in a flash sale. */
  get isInSeckill() {
    return this.seckill.id !== undefined;
  }
}

export class Sellershopinfo extends strictRecord({
  ...keys(int, 'month_volume id ru_id'),
  ...keys(text, 'cid shop_name shop_title shop_keyword'),
  ...keys(int, 'country province city district'),
  ...keys(text, 'shop_address seller_email kf_qq kf_ww meiqia'),
  kf_type: int,
  ...keys(text, 'kf_tel site_head mobile shop_logo logo_thumb street_thumb brand_thumb notice street_desc'),
  ...keys(text, 'shop_header shop_color'),
  ...keys(int, 'shop_style shop_close apply is_street'),
  ...keys(text, 'remark seller_theme'),
  win_goods_type: int,
  store_style: text,
  ...keys(int, 'check_sellername shopname_audit shipping_id'),
  ...keys(text, 'shipping_date longitude tengxun_key latitude'),
  kf_appkey: int,
  ...keys(text, 'kf_touid kf_logo kf_welcomeMsg kf_secretkey user_menu'),
  kf_im_switch: int,
  ...keys(text, 'seller_money frozen_money credit_money seller_templates'),
  templates_mode: int,
  ...keys(text, 'js_appkey js_appsecret'),
  print_type: int,
  kdniao_printer: text,
  review_status: int,
  review_content: text,
  bid: int,
  ...keys(text, 'lng lat'),
  ...keys(int, 'browse browse_true'),
  ...keys(text, 'start_time end_time wxapp_key'),
  ...keys(int, 'is_voice seller_type'),
  msg: text,
}) {}

/** The store that sells the product. */
export class ShopInfo extends strictRecord({
  ...keys(id, 'shop_id user_id'),
  ...keys(int, 'region_id shoprz_type subShoprz_type'),
  ...keys(text, 'shop_expireDateStart shop_expireDateEnd'),
  shop_permanent: int,
  ...keys(text, 'authorizeFile shop_hypermarketFile'),
  shop_categoryMain: int,
  ...keys(text, 'user_shopMain_category shoprz_brandName shop_class_keyWords shopNameSuffix rz_shopName'),
  ...keys(text, 'hopeLoginName merchants_message'),
  ...keys(int, 'allow_number steps_audit merchants_audit review_goods sort_order store_score'),
  ...keys(int, 'is_street is_mouth is_IM self_run shop_close add_time'),
  sellershopinfo: Sellershopinfo,
}) {}

export class OLGoodsCommentModel extends strictRecord({
  ...keys(id, 'id user_id'),
  ...keys(text, 'content add_time'),
  comment_rank: int,
  user_name: text,
  img_url: list(raw),
  user_picture: text,
}) {}

export class Coupont extends strictRecord({
  cou_id: id,
  cou_name: text,
  cou_total: int,
  ...keys(text, 'cou_man cou_money'),
  cou_user_num: int,
  ...keys(text, 'cou_goods spec_cat cou_start_time cou_end_time'),
  cou_type: int,
  ...keys(text, 'cou_get_man cou_ok_user cou_ok_goods cou_ok_cat cou_intro cou_add_time'),
  ...keys(int, 'ru_id cou_order'),
  cou_title: text,
  review_status: int,
  review_content: text,
  pick: int,
}) {}

/** A product that is suggested on another product's page. */
export class Recommend extends strictRecord({
  ...keys(id, 'goods_id cat_id user_cat user_id'),
  ...keys(text, 'goods_sn goods_name'),
  ...keys(int, 'click_count brand_id'),
  provider_name: text,
  goods_number: int,
  ...keys(text, 'market_price shop_price promote_price'),
  ...keys(int, 'promote_start_date promote_end_date'),
  ...keys(text, 'goods_thumb goods_img original_img'),
  sales_volume: int,
}) {}

/** The content of a product page. */
export class OLGoodsInfoModel extends strictRecord({
  goods_img: required(list(text)),
  goods_info: required(OLMaterialDetialGoodsInfo),
  goods_comment: readOnly(list(OLGoodsCommentModel)),
  detail: readOnly(ShopInfo),
  total_comment_number: int,
  coupont: list(Coupont),
  recommend: list(Recommend),
  cart_number: anyText,
  root_path: text,
  /** How many shoppers follow the store. */
  coll_num: int,
}) {
  get photoList() {
    return this.goods_img.slice(0, 5).map((url) => new PhotoModel({ small: url, thumb: url, url }));
  }
}
