import { int, keys, list, strictRecord, text } from '@/models/record';
import { barterOrder } from './barterOrder';

const address = keys(text, 'name mobile detailed');

export class Address extends strictRecord(address) {}

export class UserAddressList extends strictRecord(address) {}

/** `goods_img` can contain several URLs, separated by commas. */
export class UserGoods extends strictRecord({ ...keys(text, 'goods_img title price'), num: int }) {}

/** The details of an exchange. `price` is for one of the seller's items, and `pay_money` is paid in value units. */
export class BarterOrderDetailModel extends strictRecord({
  ...barterOrder,
  ...keys(text, 'deliver_time operation_time'),
  goods_img: list(text),
  /** The address of the seller, who owns the goods that the buyer wants. */
  address: Address,
  /** The buyer's address. Despite its name, this is a single address. */
  user_address_list: UserAddressList,
  user_goods: UserGoods,
}) {}
