import {
  anyText,
  id,
  int,
  keys,
  list,
  readOnly,
  strictRecord,
  text,
  textOrEmpty,
  truth,
} from '@/models/record';

/** The flash sale that a voucher is part of. If `id` is missing, the voucher isn't in a flash sale. */
class VoucherSeckill extends strictRecord({
  ...keys(text, 'acti_time begin_time end_time'),
  ...keys(id, 'goods_id id sec_id'),
  ...keys(text, 'sec_limit sec_num sec_price start_time'),
  tb_id: id,
  title: text,
}) {}

export class VoucherGoods extends strictRecord({
  add_time: int,
  ...keys(id, 'brand_id cat_id cloud_id'),
  ...keys(text, 'desc_mobile dis_commission extension_code'),
  /** The number of likes. `give` is true if the user likes the voucher. */
  fabulous: int,
  freight: int,
  give: truth,
  ...keys(text, 'goods_brief goods_desc'),
  goods_id: id,
  ...keys(text, 'goods_name goods_price goods_sn goods_thumb'),
  goods_type: int,
  ...keys(text, 'goods_video goods_weight'),
  ...keys(int, 'is_distribution is_on_sale is_real is_shipping is_xiangou'),
  market_price: text,
  model_attr: int,
  product_id: id,
  ...keys(text, 'product_price product_promote_price'),
  promote_end_date: int,
  promote_price: text,
  ...keys(int, 'promote_start_date review_status sales'),
  seckill: VoucherSeckill,
  shipping_fee: text,
  stock: anyText,
  ...keys(id, 'tid user_id'),
  ...keys(int, 'volume_month xiangou_end_date xiangou_num xiangou_start_date'),
  goods_img: readOnly(list(text)),
  ...keys(readOnly(int), 'is_new is_best is_hot'),
  goods_label: readOnly(list(textOrEmpty)),
}) {}

/** A voucher, and the store where it can be redeemed. */
export class GoodsFictitiousDetailModel extends strictRecord({
  goods: VoucherGoods,
  seller: strictRecord({
    rz_shopName: text,
    sellershopinfo: strictRecord({
      ...keys(int, 'browse browse_true'),
      ...keys(text, 'end_time lat lng logo_thumb'),
      ru_id: id,
      ...keys(text, 'shop_address start_time street_thumb'),
    }),
    ...keys(id, 'shop_id user_id'),
    user_ru: truth,
  }),
}) {}
