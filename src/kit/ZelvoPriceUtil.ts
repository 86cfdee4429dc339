import { S } from '@/texts/S';

interface PriceOptions {
  fixed?: number;
  unitFirst?: string;
  unitEnd?: string;
}

/** Of a goods record: both written by the server with their currency sign, empty where there is none. */
interface GoodsPrices {
  promote_price: string;
  shop_price: string;
}

export const ZelvoPriceUtil = {
  /** The price of the chosen specification, where it has one, goes before the price of the goods. */
  getGoodsPrice(shopPrice: number, specPrice = 0) {
    const price = specPrice > 0 ? specPrice : shopPrice;
    return price > 0 ? ZelvoPriceUtil.getPriceWithDouble(price, { unitFirst: S.amount_unit }) : S.free;
  },

  getPriceWithDouble(price: number, { fixed = 2, unitFirst = '', unitEnd = '' }: PriceOptions = {}) {
    return unitFirst + price.toFixed(fixed) + unitEnd;
  },

  /** "¥12.50" → "¥", "12", "50", for views that draw them in sizes of their own; "12.50" has an empty first part. */
  getFormattedPriceSplit(price: string) {
    const text = price.replace('￥', S.amount_unit);
    if (text.length < 2 || !/[¥.]/.test(text)) return [price];
    const sign = /^[^\d.]*/.exec(text)![0];
    return [sign, ...text.slice(sign.length).split('.')];
  },

  getFormattedPriceWithGoods(goods: GoodsPrices) {
    return goods.promote_price || goods.shop_price || `${S.amount_unit}0.00`;
  },

  getFormattedPriceWithGoodsSplit(goods: GoodsPrices) {
    return ZelvoPriceUtil.getFormattedPriceSplit(ZelvoPriceUtil.getFormattedPriceWithGoods(goods));
  },
};
