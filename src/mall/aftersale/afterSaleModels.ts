import { anyText, id, int, type Kind, keys, list, raw, strictRecord, text, truth } from '@/models/record';

/** `refund` is a refund without a return. `returnGoods` is a refund for goods that the shopper sends back. */
export type AfterSaleType = 'refund' | 'returnGoods';

/** Whether a product in an order can be returned, and whether it can be refunded without a return. */
export class AfterSaleApplyStatusModel extends strictRecord({ return_goods: truth, return_money: truth }) {}

/** The product for which the shopper requests a refund or return, and the amount that can be refunded. */
export class AfterSaleApplyInfoModel extends strictRecord({
  ...keys(anyText, 'integral_money money_paid'),
  ...keys(text, 'goods_cause goods_attr goods_name goods_thumb'),
}) {}

export class AfterSaleReasonModel extends strictRecord({
  cause_id: id,
  cause_name: text,
  ...keys(int, 'parent_id sort_order is_show'),
}) {}

const textOrEmpty: Kind<string, string> = {
  ...anyText,
  strict: (value, key) => anyText.strict(value, key) ?? '',
};

/**
 * An application for a refund or return, with its status, the return address, and the return parcel's tracking number.
 */
export class AfterSaleApplyModel extends strictRecord({
  ret_id: id,
  return_sn: text,
  ...keys(id, 'goods_id user_id rec_id order_id'),
  order_sn: text,
  ...keys(int, 'credentials maintain back'),
  goods_attr: text,
  ...keys(int, 'exchange return_type'),
  attr_val: text,
  cause_id: textOrEmpty,
  apply_time: text,
  return_time: int,
  ...keys(text, 'should_return actual_return return_shipping_fee return_brief remark'),
  ...keys(int, 'country province city district street'),
  ...keys(text, 'addressee phone address'),
  ...keys(int, 'is_check return_status refound_status'),
  ...keys(text, 'back_shipping_name back_other_shipping back_invoice_no out_shipping_name out_invoice_no'),
  ...keys(int, 'agree_apply chargeoff_status activation_number refund_type'),
  town: text,
  refund_id: textOrEmpty,
  ...keys(text, 'goods_name goods_thumb'),
  id,
  return_number: int,
  aftersn: text,
  ...keys(textOrEmpty, 'p_country p_province p_city p_district p_address p_addressee p_phone p_kdimg'),
  ...keys(int, 'goods_number integral'),
  img_url: list(raw),
  is_invoice_no: int,
  ...keys(text, 'msg return_msg'),
}) {}
