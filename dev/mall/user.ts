import { applications } from './aftersale';
import { yuan } from './goods';
import { groupOf } from './locallife/account';
import { verification } from './member/wallet';
import { endpoint, own, refusal, signedIn } from './server/endpoint';
import type { MallState, Order } from './server/MallState';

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
      returns: applications(state).length,
    },
    formated_user_money: yuan(user.money),
    user_points: user.points,
    user_bonus_count: 3,
    user_coupon_count: 2,
    user_type: 'user',
    ...verification(state),
    // The account page reads the same data under other names.
    order: {
      all_num: state.orders.length,
      no_paid_num: count(state, 'await_pay'),
      no_deliver_goods: count(state, 'await_ship'),
      no_received_num: count(state, 'shipped'),
      complete_num: count(state, 'finished'),
      return_num: applications(state).length,
    },
    funds: { user_money: yuan(user.money), pay_points: user.points, history: state.history.length },
    userInfo: {
      id: user.id,
      user_name: user.name,
      nick_name: user.nickName,
      user_money: yuan(user.money),
      pay_points: user.points,
      mobile_phone: user.mobile,
      user_picture: user.avatar,
      group_type: groupOf(state),
    },
    best_goods: [],
  };
});

/** The codes that were sent by SMS, by phone number. */
export const smsCodes = own(() => new Map<string, string>());

endpoint('send/sms', (state, { mobile_phone }) => {
  if (!/^1\d{10}$/.test(mobile_phone)) throw refusal('手机号码不正确');
  smsCodes(state).set(mobile_phone, '123456');
});

endpoint('upload', async (state, body) => {
  const file = Object.values(body).find((part) => part instanceof File);
  const url = file && (await state.keep(file));
  return { img_url: url, url };
});
