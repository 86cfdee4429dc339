import type { Id } from '@/models/json';

/** These goods went into the shopper's collection or out of it. */
export class OLGoodsCollectionDelete {
  constructor(readonly goodsId?: Id | string) {}
}
