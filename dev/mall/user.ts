import { applications } from './aftersale';
import { yuan } from './goods';
import { endpoint, signedIn } from './server/endpoint';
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
    real_name_verified: 3,
    real_name_verifyInfo: {
      real_id: 61,
      real_name: '林小满',
      bank_card: '6222000011112222',
      bank_name: '江南银行',
    },
  };
});

endpoint('upload', async (state, body) => {
  const file = Object.values(body).find((part) => part instanceof File);
  return { img_url: file && (await state.keep(file)) };
});
