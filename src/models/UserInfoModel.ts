import { OrderNumModel } from './OrderNumModel';
import { RealNameVerifyInfoModel } from './RealNameVerifyInfoModel';
import { id, int, keys, lenientRecord, text, truth } from './record';

/** The signed-in user. */
export class UserInfoModel extends lenientRecord({
  id,
  ...keys(text, 'name nick_name rank_name'),
  ...keys(int, 'rank_level collection_num collect_merchant_num'),
  ...keys(text, 'email mobile_phone avatar_img'),
  is_bind_mobile: truth,
  order_num: OrderNumModel,
  formated_user_money: text,
  ...keys(int, 'user_points user_bonus_count user_coupon_count'),
  ...keys(text, 'open_id access_token refresh_token user_type'),
  /** 3 verified, 2 under review. */
  real_name_verified: int,
  real_name_verifyInfo: RealNameVerifyInfoModel,
  signup_reward_url: text,
}) {}
