import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';

export class UserValuecardRechargeRequest extends ZelvoBaseRequest<
  Params<'value_card_id' | 'pay_card_number' | 'pay_card_password'>
> {
  endpoint = 'user/valuecard/recharge';
}

export class GiftcardFlowDoneRequest extends ZelvoBaseRequest<Params<'card_no' | 'goods_id' | 'address_id'>> {
  endpoint = 'giftcard/flow/done';
}

export class GiftcardOrderAffirmReceivedRequest extends ZelvoBaseRequest<Params<'order_id'>> {
  endpoint = 'giftcard/order/affirmReceived';
}

export class CouponUserReceiveRequest extends ZelvoBaseRequest<Params<'coupon_id'>> {
  endpoint = 'coupon/user/receive';
}
