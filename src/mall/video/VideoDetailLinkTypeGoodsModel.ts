import { PhotoModel } from '@/models/PhotoModel';
import { id, int, keys, lenientRecord, objects, real, text, truth } from '@/models/record';

/** The product's price for one membership rank. */
class GoodsRankPriceModel extends lenientRecord({
  id,
  rank_name: text,
  unformatted_price: real,
  price: text,
}) {}

/** The product shown with a video. */
export class VideoDetailLinkTypeGoodsModel extends lenientRecord({
  goods_id: id,
  ...keys(text, 'goods_sn goods_name'),
  collected: truth,
  collected_number: int,
  market_price: text,
  unformatted_shop_price: real,
  shop_price: text,
  ...keys(int, 'click_count goods_number'),
  promote_price: real,
  formated_promote_price: text,
  img: PhotoModel,
  rank_prices: objects(GoodsRankPriceModel),
  activity_type: text,
  object_id: id,
  ...keys(text, 'positive_rate share_link'),
  comment_count: int,
  seller_id: id,
  ...keys(text, 'seller_name shop_logo manage_mode'),
  follower: int,
  is_follower: truth,
}) {}
