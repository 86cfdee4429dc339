import { id, int, keys, list, strictRecord, text } from '@/models/record';

export class Level extends strictRecord({
  ...keys(int, 'rank_id discount max_points min_points show_price sort special_rank'),
  ...keys(text, 'rank_name max_price min_price'),
}) {}

/**
 * The first entry of `level` is the level that the shopper can reach next. `user_money` is the amount that they have
 * spent so far.
 */
export class UserLevelModel extends strictRecord({ user_money: text, level: list(Level) }) {}

export class BarterMyBannerModel extends strictRecord({
  banner_id: id,
  ...keys(text, 'creattime img_url link'),
  status: int,
  title: text,
}) {}

export class UserVipModel extends strictRecord({
  goods_id: id,
  ...keys(text, 'goods_thumb_vip shop_price'),
  volume: int,
  goods_name: text,
}) {}
