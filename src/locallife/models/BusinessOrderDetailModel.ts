import { int, keys, readOnly, strictRecord, text } from '@/models/record';

/** A voucher that the shopper has bought, with the codes for redeeming it at the store. */
export class BusinessOrderDetailModel extends strictRecord({
  data: strictRecord({
    goods_name: text,
    goods_number: int,
    ...keys(text, 'goods_price goods_thumb img_url'),
    /** The number that the merchant can type in instead of scanning the QR code. */
    point_sn: readOnly(text),
    pay_status: int,
    rz_shopName: text,
  }),
  code: int,
  msg: text,
}) {}
