import { applicationFor, applications } from './aftersale';
import { yuan } from './goods';
import { action, type Body, endpoint, find, page, refusal, signedIn } from './server/endpoint';
import type { MallState, Order } from './server/MallState';
import { day, timeText } from './server/time';

const hasApplication = (state: MallState, order: Order) =>
  applications(state).some((one) => one.order === order);

/** Which orders each tab of the list shows, by the tab's number in the request. */
const tabs: ((state: MallState, order: Order) => boolean)[] = [
  () => true,
  (_, { status }) => status === 'await_pay',
  (_, { status }) => status === 'await_ship',
  (_, { status }) => status === 'shipped',
  (_, { status }) => status === 'finished',
  hasApplication,
];

/** Returns the fields that both the list and the page of an order contain. */
function orderRow(state: MallState, order: Order) {
  const { status, shippingFee, lines } = order;
  const goodsAmount = lines.reduce((sum, { price, number }) => sum + price * number, 0);
  const total = goodsAmount + shippingFee;
  return {
    order_id: order.id,
    order_sn: order.sn,
    order_status: hasApplication(state, order) ? '退货' : '已确认',
    pay_status: status === 'await_pay' ? '未付款' : '已付款',
    shipping_status: { shipped: '已发货', finished: '已收货' }[status as string] ?? '未发货',
    add_time: timeText(order.time),
    shipping_id: '31',
    shipping_name: '快递包邮',
    shipping_fee: shippingFee.toFixed(2),
    shipping_fee_formated: yuan(shippingFee),
    goods_amount: goodsAmount.toFixed(2),
    goods_amount_formated: yuan(goodsAmount),
    order_amount: total.toFixed(2),
    order_amount_formated: yuan(total),
    total_amount: total.toFixed(2),
    total_amount_formated: yuan(total),
    money_paid: status === 'await_pay' ? '0.00' : total.toFixed(2),
    goods_total_amount: total.toFixed(2),
    invoice_no: status === 'shipped' || status === 'finished' ? `SF${order.sn}` : '',
    total_number: lines.reduce((sum, { number }) => sum + number, 0),
  };
}

function goodsRow(state: MallState, { goodsId, number, price }: Order['lines'][number]) {
  const goods = find(state.goods, goodsId);
  return {
    goods_id: goods.id,
    goods_name: goods.name,
    goods_number: number,
    goods_price: price.toFixed(2),
    goods_price_formated: yuan(price),
    goods_thumb: state.picture(`goods/${goods.id}`),
  };
}

endpoint('user/order/list', (state, body: Body, call) => {
  signedIn(call);
  const { status = '0', keywords = '' } = body;
  const found = state.orders.filter(
    (order) =>
      order.status !== 'canceled' &&
      tabs[Number(status)]!(state, order) &&
      (order.sn.includes(keywords) ||
        order.lines.some(({ goodsId }) => find(state.goods, goodsId).name.includes(keywords))),
  );
  return page(found, body, (order) => ({
    ...orderRow(state, order),
    sec_id: order.secId ?? 0,
    extension_id: 0,
    extension_code: '',
    is_comment: order.isCommented ? '已点评' : '未点评',
    shop_name: find(state.shops, order.shopId).name,
    goods: order.lines.map((line) => ({ ...goodsRow(state, line), order_id: order.id, goods_attr: '' })),
  }));
});

endpoint('user/order/detail', (state, { id }, call) => {
  signedIn(call);
  const order = find(state.orders, id);
  const { regions, street, consignee, mobile } = find(state.addresses, order.addressId);
  const isPaid = order.status !== 'await_pay';
  return {
    ...orderRow(state, order),
    consignee,
    mobile,
    address: regions.map(({ name }) => name).join('') + street,
    order_cancel_time: order.time + 7 * day,
    pay_time: isPaid ? order.time + 95 : 0,
    pay_name: '微信支付',
    surplus: (order.fromBalance ?? 0).toFixed(2),
    goods: order.lines.map((line) => ({
      ...goodsRow(state, line),
      is_return: 0,
      return_status: applicationFor(state, order.id, line.goodsId) ? 1 : 0,
    })),
  };
});

/** Marks an order as paid, as if the shopper had paid on another phone. */
action('order/paid', (state, { id }) => {
  find(state.orders, id).status = 'await_ship';
});

endpoint('user/order/cancel', (state, { id }, call) => {
  signedIn(call);
  const order = find(state.orders, id);
  if (order.status !== 'await_pay') throw refusal('订单已付款，无法取消');
  order.status = 'canceled';
});

endpoint('user/order/confirm', (state, { id }, call) => {
  signedIn(call);
  const order = find(state.orders, id);
  if (order.status !== 'shipped') throw refusal('订单尚未发货');
  order.status = 'finished';
});
