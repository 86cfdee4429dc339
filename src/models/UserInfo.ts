import { id, int, keys, strictRecord, text } from './record';

/** The signed-in user's record from the mall. */
export class UserInfo extends strictRecord({
  id,
  ...keys(text, 'user_name nick_name'),
  sex: int,
  ...keys(text, 'birthday user_money frozen_money'),
  ...keys(int, 'pay_points rank_points'),
  address_id: id,
  ...keys(text, 'qq mobile_phone user_picture'),
  /** The user's group. 1: public servant (government employee), 2: merchant, any other value: ordinary member. */
  group_type: int,
}) {}
