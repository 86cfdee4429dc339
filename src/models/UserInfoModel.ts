import { id, int, keys, lenientRecord, text, truth } from './record';

/** How many orders the user has in each state. */
class OrderNumModel extends lenientRecord(
  keys(int, 'await_pay await_ship shipped finished allow_comment returns'),
  { onlyObjects: true },
) {}

/** The user's verified identity and bank card. */
class RealNameVerifyInfoModel extends lenientRecord(
  { real_id: id, ...keys(text, 'real_name bank_card bank_name') },
  { onlyObjects: true },
) {}

/** The signed-in user's record from the app. */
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
  /** 3: verified, 2: under review, any other value: not verified. */
  real_name_verified: int,
  real_name_verifyInfo: RealNameVerifyInfoModel,
  signup_reward_url: text,
}) {}
