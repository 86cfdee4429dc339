import { int, keys, readOnly, strictRecord, text } from '@/models/record';

/** A bought voucher as it is shown at the store. */
export class BusinessOrderDetailModel extends strictRecord({
  data: strictRecord({
    goods_name: text,
    goods_number: int,
    ...keys(text, 'goods_price goods_thumb img_url'),
    /** The number that the store types in if it can't scan the QR code. */
    point_sn: readOnly(text),
    pay_status: int,
    rz_shopName: text,
  }),
  code: int,
  msg: text,
}) {}
