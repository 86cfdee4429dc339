import { GoodsItemWideWidget } from '../common/GoodsItemWideWidget';
import type { BarterGoodsShopClassModel } from '../models/BarterGoodsShopClassModel';

type OfferedGoods = Pick<BarterGoodsShopClassModel, 'goods_id' | 'title' | 'goods_img' | 'shield_price'>;

/**
 * Returns a list row for a product that somebody offers for exchange. `place` is the product's position in the list.
 * The first three products get a medal.
 */
export const offeredGoods = (goods: OfferedGoods, place?: number) => (
  <GoodsItemWideWidget
    key={goods.goods_id}
    sortingSubscript={place}
    goodsName={goods.title}
    goodsIcon={goods.goods_img}
    shieldPrice={goods.shield_price}
  />
);
