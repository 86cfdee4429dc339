import { cents } from '../common/cents';
import type { VoucherGoods } from '../models/GoodsFictitiousDetailModel';

/** A flash sale of the goods has begun. */
export const isOnSale = ({ seckill }: VoucherGoods) =>
  seckill?.id !== undefined && Date.now() >= Number(seckill.start_time ?? 0) * 1000;

/** In a flash sale its price, also shortly before it begins. */
export const priceToPay = ({ seckill, goods_price }: VoucherGoods) => seckill?.sec_price ?? goods_price;

/** The price in tenths of the usual one: "8.5折". Nothing when it isn't lower. */
function discountLabel({ goods_price, market_price }: VoucherGoods) {
  const tenths = Math.round((cents(goods_price) * 100) / cents(market_price)) / 10;
  return tenths < 10 ? [`${tenths}折`] : [];
}

/** What is said of the goods in a word; three at most. */
export function goodsLabels(goods: VoucherGoods) {
  return [
    ...(isOnSale(goods) ? [] : discountLabel(goods)),
    ...(goods.is_hot === 1 ? ['热销'] : []),
    ...(goods.is_new === 1 ? ['新品'] : []),
    ...(goods.is_best === 1 ? ['精品'] : []),
  ].slice(0, 3);
}
