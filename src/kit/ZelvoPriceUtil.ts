import { S } from '@/texts/S';

interface PriceOptions {
  fixed?: number;
  unitFirst?: string;
  unitEnd?: string;
}

/** The prices of a product, with a currency sign. A missing price is an empty string. */
interface GoodsPrices {
  promote_price: string;
  shop_price: string;
}

export const ZelvoPriceUtil = {
  /** Formats the price of a product. If the selected options have their own price (`specPrice`), that price is used. */
  getGoodsPrice(shopPrice: number, specPrice = 0) {
    const price = specPrice > 0 ? specPrice : shopPrice;
    return price > 0 ? ZelvoPriceUtil.getPriceWithDouble(price, { unitFirst: S.amount_unit }) : S.free;
  },

  getPriceWithDouble(price: number, { fixed = 2, unitFirst = '', unitEnd = '' }: PriceOptions = {}) {
    return unitFirst + price.toFixed(fixed) + unitEnd;
  },

  /** Splits "¥12.50" into "¥", "12" and "50", for views that show the parts in different sizes. */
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
