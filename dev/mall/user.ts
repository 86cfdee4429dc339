import { yuan } from './goods';
import { endpoint, signedIn } from './server/endpoint';
import type { Address, MallState, Order } from './server/MallState';

const count = (state: MallState, status: Order['status']) =>
  state.orders.filter((order) => order.status === status).length;

endpoint('user', (state, _, call) => {
  signedIn(call);
  const { user } = state;
  return {
    id: user.id,
    name: user.name,
    nick_name: user.nickName,
    rank_name: '金卡会员',
    rank_level: 2,
    collection_num: state.collected.size,
    collect_merchant_num: state.followedShops.size,
    email: '',
    mobile_phone: user.mobile,
    avatar_img: user.avatar,
    is_bind_mobile: 1,
    order_num: {
      await_pay: count(state, 'await_pay'),
      await_ship: count(state, 'await_ship'),
      shipped: count(state, 'shipped'),
      finished: count(state, 'finished'),
      allow_comment: state.orders.filter((order) => order.status === 'finished' && !order.isCommented).length,
      returns: 0,
    },
    formated_user_money: yuan(user.money),
    user_points: user.points,
    user_bonus_count: 3,
    user_coupon_count: 2,
    user_type: 'user',
    real_name_verified: 3,
    real_name_verifyInfo: {
      real_id: 61,
      real_name: '林小满',
      bank_card: '6222000011112222',
      bank_name: '江南银行',
    },
  };
});

/** An address with the keys of all endpoints that list addresses. */
export function addressRow({ id, consignee, mobile, regions, street, isDefault }: Address) {
  const [province, city, district] = regions;
  return {
    id,
    address_id: id,
    default: isDefault ? 1 : 0,
    default_address: isDefault,
    consignee,
    mobile,
    address: street,
    country: '1',
    province: String(province?.id ?? ''),
    city: String(city?.id ?? ''),
    district: String(district?.id ?? ''),
    country_name: '中国',
    province_name: province?.name,
    city_name: city?.name,
    district_name: district?.name,
  };
}

for (const name of ['address/list', 'user/address/list'])
  endpoint(name, (state, _, call) => {
    signedIn(call);
    return state.addresses.map(addressRow);
  });

endpoint('upload', async (state, body) => {
  const file = Object.values(body).find((part) => part instanceof File);
  return { img_url: file && (await state.keep(file)) };
});
