import { id, int, keys, strictRecord, text, textOrEmpty } from '@/models/record';

/** The signed-in user's account: the balance, other amounts and the user's group. */
export class HomeUserIndexModel extends strictRecord({
  id,
  ...keys(text, 'user_name nick_name user_picture user_money frozen_money'),
  /** The total that the user has spent. For a merchant, the income that hasn't been credited to the balance yet. */
  consumption: text,
  ...keys(int, 'pay_points rank_points'),
  lass_hour: textOrEmpty,
  /** 0 member, 1 public servant, 2 merchant. */
  group_type: int,
  mobile_phone: text,
  sex: int,
  ...keys(text, 'birthday qq'),
  address_id: id,
}) {
  get isMerchant() {
    return this.group_type === 2;
  }
}
