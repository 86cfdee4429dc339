import type { Id } from '@/models/json';

/** Fired when a product has been added to the shopper's favourites or removed from them. */
export class OLGoodsCollectionDelete {
  constructor(readonly goodsId?: Id | string) {}
}
