import { int, keys, list, strictRecord, text } from '@/models/record';
import { barterOrder } from './barterOrder';

const address = keys(text, 'name mobile detailed');

export class Address extends strictRecord(address) {}

export class UserAddressList extends strictRecord(address) {}

/** `goods_img` may hold several addresses with commas between them. */
export class UserGoods extends strictRecord({ ...keys(text, 'goods_img title price'), num: int }) {}

/** An order as its own page shows it. `price` is what one piece costs, `pay_money` what is paid in value units. */
export class BarterOrderDetailModel extends strictRecord({
  ...barterOrder,
  ...keys(text, 'deliver_time operation_time'),
  goods_img: list(text),
  /** The seller's. */
  address: Address,
  /** The other side's: one address in spite of its name. */
  user_address_list: UserAddressList,
  user_goods: UserGoods,
}) {}
