/** Goods went into the shopper's collection or out of it. */
export class OLGoodsCollectionDelete {}
