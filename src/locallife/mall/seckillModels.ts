import {
  anyText,
  id,
  int,
  type Kind,
  keys,
  list,
  numberText,
  readOnly,
  strictRecord,
  text,
} from '@/models/record';

const status: Kind<number, number> = {
  lenient: numberText.lenient,
  strict: (value, key) => numberText.strict(value, key) ?? 0,
};

/** A time slot in a flash sale. */
export class SeckillTimeModel extends strictRecord({
  /** "进行中" while the time slot is running. */
  title: text,
  time: text,
  /** The end of the time slot, in seconds since 1970. */
  end_time: int,
  tb_id: readOnly(id),
  /** 0 upcoming, 1 running, 2 ended. */
  status: readOnly(status),
}) {}

export class OLSeckillTimeLineModel extends strictRecord({
  data: list(SeckillTimeModel),
  seckill_id: readOnly(anyText),
}) {}

export class OLSeckillGoodsModel extends strictRecord({
  sec_price: text,
  ...keys(int, 'sec_num sec_limit'),
  goods_id: id,
  ...keys(text, 'goods_name shop_price goods_thumb'),
  /** The percentage that has been sold, such as "35.5". */
  salf: text,
}) {}

/** A slide in the carousel on the page of a flash sale. */
export class OLSeckillBannerModel extends strictRecord({
  ad_type: int,
  ...keys(text, 'ad_code goods_name'),
  goods_id: id,
  seller_name: text,
  ...keys(id, 'seller_id custom_id'),
  ad_link: text,
  sec_id: id,
}) {}
