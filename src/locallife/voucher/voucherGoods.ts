import { type Asking, askFor } from '@/common/ask';
import { discount, salesTags } from '@/common/goodsTags';
import type { Id } from '@/models/json';
import { GoodsFictitiousDetailModel, type VoucherGoods } from '../models/GoodsFictitiousDetailModel';

/**
 * Loads a voucher with its current price. If the shopper found or ordered the voucher in a flash sale, `sec_id` is the
 * id of that sale.
 */
export const askForVoucher = (id?: Id, sec_id?: Id | string, options?: Asking) =>
  askFor(GoodsFictitiousDetailModel, 'goods/fictitious/detail', { id, sec_id }, { quiet: true, ...options });

/** Returns whether the voucher's flash sale has begun. */
export const isOnSale = ({ seckill }: VoucherGoods) =>
  seckill?.id !== undefined && Date.now() >= Number(seckill.start_time ?? 0) * 1000;

/**
 * Returns the price to pay. If the voucher has a flash sale, the sale price applies even before the sale begins,
 * because the order already contains the id of the sale (see `Offer.secId`).
 */
export const priceToPay = ({ seckill, goods_price }: VoucherGoods) => seckill?.sec_price ?? goods_price;

/** A voucher's current price, and the conditions that apply to it. */
export interface Offer {
  /**
   * The id of the flash sale that the price belongs to. If an order doesn't contain this id, the mall charges the usual
   * price.
   */
  secId?: Id | string;
  price?: string;
  marketPrice?: string;
  /** The highest quantity that a shopper can buy. If it is missing or negative, there is no limit. */
  limit?: number;
}

/**
 * @param secId The id of the flash sale in which the shopper found or ordered the voucher. Used only if `goods` doesn't
 * contain the id of a sale.
 */
export function offerOf(goods: VoucherGoods, secId?: Id | string): Offer {
  const limit = Number.parseInt(goods.seckill?.sec_limit ?? '', 10);
  return {
    secId: goods.seckill?.sec_id ?? secId,
    price: priceToPay(goods) ?? '0.00',
    marketPrice: goods.market_price,
    limit: Number.isNaN(limit) ? -1 : limit,
  };
}

/** Returns up to three labels for a voucher, such as "8.5折" or "热销". */
export function goodsLabels(goods: VoucherGoods) {
  const tenths = isOnSale(goods) ? undefined : discount(goods.goods_price, goods.market_price, Math.round);
  return [...(tenths ? [`${tenths.replace('.0', '')}折`] : []), ...salesTags(goods)].slice(0, 3);
}
