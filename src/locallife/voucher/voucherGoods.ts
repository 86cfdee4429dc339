import { type Asking, askFor } from '@/common/ask';
import { discount, salesTags } from '@/common/goodsTags';
import type { Id } from '@/models/json';
import { GoodsFictitiousDetailModel, type VoucherGoods } from '../models/GoodsFictitiousDetailModel';

/** Loads a voucher with its current price. `sec_id` is the flash sale from which the shopper comes. */
export const askForVoucher = (id?: Id, sec_id?: Id | string, options?: Asking) =>
  askFor(GoodsFictitiousDetailModel, 'goods/fictitious/detail', { id, sec_id }, { quiet: true, ...options });

/** Returns whether a flash sale of the voucher has begun. */
export const isOnSale = ({ seckill }: VoucherGoods) =>
  seckill?.id !== undefined && Date.now() >= Number(seckill.start_time ?? 0) * 1000;

/** Returns the flash-sale price, even shortly before the sale begins, or else the usual price. */
export const priceToPay = ({ seckill, goods_price }: VoucherGoods) => seckill?.sec_price ?? goods_price;

/** The terms on which a voucher is sold. */
export interface Offer {
  /** The flash sale that the price belongs to. If an order doesn't name it, the mall charges the usual price. */
  secId?: Id | string;
  price?: string;
  marketPrice?: string;
  /** The most that one shopper may buy. Missing or negative: no limit. */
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

/** Returns the voucher's labels, such as "8.5折" or "热销"; at most three. */
export function goodsLabels(goods: VoucherGoods) {
  const tenths = isOnSale(goods) ? undefined : discount(goods.goods_price, goods.market_price, Math.round);
  return [...(tenths ? [`${tenths.replace('.0', '')}折`] : []), ...salesTags(goods)].slice(0, 3);
}
