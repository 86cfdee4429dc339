import { discount, salesTags } from '@/common/goodsTags';
import type { VoucherGoods } from '../models/GoodsFictitiousDetailModel';

/** A flash sale of the goods has begun. */
export const isOnSale = ({ seckill }: VoucherGoods) =>
  seckill?.id !== undefined && Date.now() >= Number(seckill.start_time ?? 0) * 1000;

/** In a flash sale its price, also shortly before it begins. */
export const priceToPay = ({ seckill, goods_price }: VoucherGoods) => seckill?.sec_price ?? goods_price;

/** What is said of the goods in a word; three at most. */
export function goodsLabels(goods: VoucherGoods) {
  const tenths = isOnSale(goods) ? undefined : discount(goods.goods_price, goods.market_price, Math.round);
  return [...(tenths ? [`${tenths.replace('.0', '')}折`] : []), ...salesTags(goods)].slice(0, 3);
}
