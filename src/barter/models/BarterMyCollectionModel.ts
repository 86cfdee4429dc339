import { int, keys, strictRecord, text } from '@/models/record';

export class BarterMyCollectionModel extends strictRecord({
  ...keys(text, 'goods_name shop_price goods_thumb'),
  ...keys(int, 'goods_stock time'),
  ...keys(text, 'goods_id extension_code'),
}) {}
