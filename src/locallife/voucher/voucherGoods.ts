import { type Asking, askFor } from '@/common/ask';
import { discount, salesTags } from '@/common/goodsTags';
import type { Id } from '@/models/json';
import { GoodsFictitiousDetailModel, type VoucherGoods } from '../models/GoodsFictitiousDetailModel';

/** A goods as it is sold now, in the flash sale from which the shopper comes. */
export const askForVoucher = (id?: Id, sec_id?: Id | string, options?: Asking) =>
  askFor(GoodsFictitiousDetailModel, 'goods/fictitious/detail', { id, sec_id }, { quiet: true, ...options });

/** A flash sale of the goods has begun. */
export const isOnSale = ({ seckill }: VoucherGoods) =>
  seckill?.id !== undefined && Date.now() >= Number(seckill.start_time ?? 0) * 1000;

/** In a flash sale its price, also shortly before it begins. */
export const priceToPay = ({ seckill, goods_price }: VoucherGoods) => seckill?.sec_price ?? goods_price;

/** For how much a goods is sold. */
export interface Offer {
  /** The flash sale that the price belongs to: the mall takes the usual price of an order that doesn't name it. */
  secId?: Id | string;
  price?: string;
  marketPrice?: string;
  /** The most that one shopper may buy; below 0, or absent, as many as one likes. */
  limit?: number;
}

/** @param secId The flash sale from which the shopper comes. */
export function offerOf(goods: VoucherGoods, secId?: Id | string): Offer {
  const limit = Number.parseInt(goods.seckill?.sec_limit ?? '', 10);
  return {
    secId: goods.seckill?.sec_id ?? secId,
    price: priceToPay(goods) ?? '0.00',
    marketPrice: goods.market_price,
    limit: Number.isNaN(limit) ? -1 : limit,
  };
}

/** What is said of the goods in a word; three at most. */
export function goodsLabels(goods: VoucherGoods) {
  const tenths = isOnSale(goods) ? undefined : discount(goods.goods_price, goods.market_price, Math.round);
  return [...(tenths ? [`${tenths.replace('.0', '')}折`] : []), ...salesTags(goods)].slice(0, 3);
}
