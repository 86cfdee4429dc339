import { endpoint } from './server/endpoint';

endpoint('user/task/registerReward', (_, __, call) => ({
  description:
    '1.新用户注册后即可领取，每个手机号一次。\n2.订单满99元可用，不与其他优惠同享。\n3.领取后7天内有效，在【我的-优惠券】查看。',
  bonus: { bonus_id: 71, bonus_amount: '20.00', bonus_name: '新人满减券' },
  is_received: call.token ? 1 : 0,
}));
