import { id, int, keys, strictRecord, text } from '@/models/record';

/** A voucher in the list on its store's page. */
export class BusinessShopGoodsModel extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_name goods_thumb market_price'),
  sales_volume: int,
  shop_price: text,
}) {}
