import { GoodsListModel } from '@/models/GoodsListModel';
import { id, keys, lenientRecord, objects, real, text, truth } from '@/models/record';

/** A coupon in the coupon centre. */
export class CouponAvailableCouponsModel extends lenientRecord({
  coupon_id: id,
  coupon_name: text,
  coupon_type_id: id,
  ...keys(text, 'coupon_type coupon_type_name'),
  coupon_money: real,
  formatted_coupon_money: text,
  request_amount: real,
  ...keys(text, 'formatted_request_amount label_request_amount'),
  store_id: id,
  ...keys(text, 'available_store formatted_start_date formatted_end_date start_date end_date left_percent'),
  whether_receive: truth,
  available_goodsrange: text,
  goods_list: objects(GoodsListModel),
}) {}
