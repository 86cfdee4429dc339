import { id, int, keys, list, strictRecord, text } from '@/models/record';

/** The QR code that customers scan to pay at the merchant's store. */
export class StoreWriteoffQrcodeModel extends strictRecord({
  data: strictRecord({ img_url: text, ru_id: id, ...keys(text, 'seller_log seller_name') }),
  code: int,
  msg: text,
}) {}

/** The setting for announcing payments aloud. `status` is 1 if it is turned on. */
export class SellerUpvoiceModel extends strictRecord({ code: int, msg: text, status: int }) {}

/** A payment that the store has received. */
export class SellerPayLog extends strictRecord(keys(text, 'nick_name price user_picture')) {}

export class SellerPayLogModel extends strictRecord({
  list: list(SellerPayLog),
  ...keys(text, 'money order_num'),
}) {}

/** A voucher that was redeemed at the store. */
export class BusinessWriteOffLogModel extends strictRecord(
  keys(text, 'money_paid nick_name user_name user_picture'),
) {}
