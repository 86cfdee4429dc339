import { id, lenientRecord, real, text } from './record';

/** The price for one member rank. */
export class GoodsRankPriceModel extends lenientRecord({
  id,
  rank_name: text,
  unformatted_price: real,
  price: text,
}) {}
