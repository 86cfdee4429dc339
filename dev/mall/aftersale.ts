import type { Id } from '@/models/json';
import { action, endpoint, find, own, refusal, sameId, signedIn } from './server/endpoint';
import type { MallState, Order } from './server/MallState';
import { now, timeText } from './server/time';

export interface Application {
  id: number;
  order: Order;
  goodsId: Id;
  kind: 'refund' | 'return';
  reason: string;
  remark: string;
  photos: string[];
  time: number;
  state: 'waiting' | 'agreed' | 'refused';
  parcelNumber?: string;
}

const reasons = ['不想要了', '商品与描述不符', '收到商品破损', '发错货或漏发', '其他'].map((name, index) => ({
  cause_id: index + 1,
  cause_name: name,
  parent_id: 0,
  sort_order: index,
  is_show: 1,
}));

/** Applications for refunds and returns. A new session has one return, and the shopper still has to send the parcel. */
export const applications = own((state): Application[] => {
  const order = state.orders.find((one) => one.status === 'finished' && one.isCommented)!;
  return [
    {
      id: 301,
      order,
      goodsId: order.lines[0]!.goodsId,
      kind: 'return',
      reason: '商品与描述不符',
      remark: '颜色和图片差别较大',
      photos: [],
      time: now() - 90_000,
      state: 'agreed',
    },
  ];
});

export const applicationFor = (state: MallState, orderId: unknown, goodsId: unknown) =>
  applications(state).find((one) => sameId(one.order.id, orderId) && sameId(one.goodsId, goodsId));

function lineOf(state: MallState, orderId: unknown, goodsId: unknown) {
  const order = find(state.orders, orderId);
  const line = order.lines.find((one) => sameId(one.goodsId, goodsId));
  if (!line) throw refusal('订单中没有该商品');
  return { order, line, goods: find(state.goods, line.goodsId) };
}

endpoint('order/aftersale/status', (state, { order_id, goods_id }, call) => {
  signedIn(call);
  const { order } = lineOf(state, order_id, goods_id);
  return { data: { return_goods: order.status === 'finished', return_money: order.status !== 'await_pay' } };
});

endpoint('order/return', (state, { order_id, goods_id }, call) => {
  signedIn(call);
  const { line, goods } = lineOf(state, order_id, goods_id);
  return {
    data: {
      integral_money: '0.00',
      money_paid: (line.price * line.number).toFixed(2),
      goods_cause: '1,3',
      goods_attr: '',
      goods_name: goods.name,
      goods_thumb: state.picture(`goods/${goods.id}`),
    },
  };
});

endpoint('order/aftersale/reason', () => reasons);

endpoint('order/aftersale/create', (state, body, call) => {
  signedIn(call);
  const { order, line } = lineOf(state, body.orderid, body.goods_id);
  const earlier = applicationFor(state, order.id, line.goodsId);
  if (earlier && earlier.state !== 'refused') throw refusal('该商品已申请售后');
  const application: Application = {
    id: earlier?.id ?? state.nextId(),
    order,
    goodsId: line.goodsId,
    kind: body.return_type === 3 ? 'refund' : 'return',
    reason: reasons.find(({ cause_id }) => sameId(cause_id, body.reason_id))!.cause_name,
    remark: body.remark,
    photos: body.imgurl ? body.imgurl.split(',') : [],
    time: now(),
    state: 'waiting',
  };
  if (earlier) Object.assign(earlier, application);
  else applications(state).push(application);
});

const words = { waiting: '等待商家审核', agreed: '商家已同意', refused: '商家已拒绝' };

endpoint('order/aftersale/detail', (state, { order_id, goods_id }, call) => {
  signedIn(call);
  const { order, line, goods } = lineOf(state, order_id, goods_id);
  const application = applicationFor(state, order_id, goods_id);
  if (!application) throw refusal('没有找到售后申请');
  const { id, kind, parcelNumber = '' } = application;
  const shop = find(state.shops, order.shopId);
  return {
    data: {
      ret_id: id,
      return_sn: `${order.sn}${id}`,
      goods_id: goods.id,
      user_id: state.user.id,
      order_id: order.id,
      order_sn: order.sn,
      cause_id: application.reason,
      apply_time: timeText(application.time),
      should_return: (line.price * line.number).toFixed(2),
      remark: application.remark,
      return_type: kind === 'refund' ? 3 : 1,
      return_status: application.state === 'refused' ? 6 : 0,
      refound_status: 0,
      back_invoice_no: parcelNumber,
      agree_apply: application.state === 'agreed' ? 1 : 0,
      goods_name: goods.name,
      goods_thumb: state.picture(`goods/${goods.id}`),
      p_country: '中国',
      p_province: '广东省',
      p_address: `${shop.city}市工业路88号退货仓`,
      p_addressee: `${shop.name}售后`,
      p_phone: '020-88886666',
      goods_number: line.number,
      img_url: application.photos.map((img_file) => ({ img_file })),
      is_invoice_no: parcelNumber ? 1 : 0,
      msg: parcelNumber
        ? '等待商家收货'
        : kind === 'return' && application.state === 'agreed'
          ? '请寄回商品'
          : words[application.state],
      return_msg: application.state === 'refused' ? '商品已影响二次销售' : null,
    },
  };
});

endpoint('order/aftersale/cancel', (state, { ret_id }, call) => {
  signedIn(call);
  const list = applications(state);
  list.splice(list.indexOf(find(list, ret_id)), 1);
});

endpoint('order/aftersale/information', (state, { ret_id, invoice_no }, call) => {
  signedIn(call);
  find(applications(state), ret_id).parcelNumber = invoice_no;
});

/** Makes the shop accept or refuse the latest application. */
action('aftersale/decide', (state, { agree }) => {
  applications(state).at(-1)!.state = agree ? 'agreed' : 'refused';
});
