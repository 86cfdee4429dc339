import type { Id } from '@/models/json';
import { takeFromBalance } from './balance';
import { chosenLines, isOnSale, preview, shippingOf } from './cart';
import { buyNowPrice } from './goodsDetail';
import { type Body, Envelope, endpoint, find, refusal, sameId, signedIn } from './server/endpoint';
import type { MallState, Order } from './server/MallState';
import { now } from './server/time';
import { wechatPayment } from './wechat';

const refuse = (reason: string) => new Envelope({ code: 1, data: reason });

endpoint('flow/creatorder', (state, { id, num, sec_id, address_id }, call) => {
  signedIn(call);
  const goods = find(state.goods, id);
  if (!isOnSale(state, goods)) throw refusal('商品已下架');
  if (Number(num) > goods.stock) throw refusal('库存不足');
  const line = { id: 0, goodsId: goods.id, number: Number(num), price: buyNowPrice(state, goods, sec_id) };
  return { data: preview(state, [line], { addressId: address_id }) };
});

endpoint('flow/order/index', (state, { order_id, address_id, sec_id }, call) => {
  signedIn(call);
  const order = find(state.orders, order_id);
  if (order.status !== 'await_pay') throw refusal('订单状态已改变');
  // If the request doesn't contain the id of the order's flash sale, the answer contains the usual prices.
  const isOfSale = !order.secId || sameId(order.secId, sec_id);
  const lines = order.lines.map(({ price, ...line }, index) => ({
    ...line,
    id: index + 1,
    price: isOfSale ? price : undefined,
  }));
  const isKept = state.addresses.some(({ id }) => id === order.addressId);
  const addressId = address_id || (isKept ? order.addressId : undefined);
  return { data: preview(state, lines, { addressId, orderId: order.id }) };
});

endpoint('user/checked/payPassword', (state, _, call) => {
  signedIn(call);
  if (!state.user.payPassword) throw refusal('您还没有支付密码，请先设置支付密码');
  return true;
});

const shippingFee = (state: MallState, choices: Body[]) =>
  choices.reduce((sum, { ru_id, shipping_id }) => {
    const way = shippingOf(find(state.shops, ru_id)).find((one) => sameId(one.shipping_id, shipping_id));
    if (!way) throw refuse('请选择配送方式');
    return sum + way.shipping_fee;
  }, 0);

const total = ({ lines, shippingFee }: Order) =>
  lines.reduce((sum, { price, number }) => sum + price * number, shippingFee);

/** Pays for an order from the balance, or for a part of it if the balance is too low. */
function pay(state: MallState, order: Order) {
  order.fromBalance = takeFromBalance(state, total(order), `购买商品 ${order.sn}`);
  order.status = 'await_ship';
}

/** Pays for an order immediately if the balance covers it. Otherwise it is paid once WeChat has paid the rest. */
function settle(state: MallState, order: Order, password: string) {
  const { money, payPassword } = state.user;
  if (money > 0 && password !== payPassword) throw refuse('支付密码错误');
  const isCovered = money >= total(order);
  if (isCovered) pay(state, order);
  return { error: isCovered ? 2 : 0, order_id: order.id };
}

endpoint('flow/down', (state, body, call) => {
  signedIn(call);
  const fromCart = body.creattype === '0' ? chosenLines(state) : [];
  const lines = body.creattype === '0' ? fromCart : [{ goodsId: body.id, number: Number(body.num) }];
  if (lines.length === 0) throw refuse('购物车中没有选中的商品');
  if (lines.some(({ goodsId }) => !isOnSale(state, { id: goodsId }))) throw refuse('商品已下架');
  const bought = lines.map(({ goodsId, number }) => {
    const goods = find(state.goods, goodsId);
    const price = body.creattype === '0' ? goods.price : buyNowPrice(state, goods, body.sec_id);
    return { goodsId: goods.id, price, number };
  });
  const order: Order = {
    id: Math.max(...state.orders.map(({ id }) => id)) + 1,
    sn: `${Date.now()}`,
    status: 'await_pay',
    lines: bought,
    shopId: find(state.goods, bought[0]!.goodsId).shopId,
    addressId: find(state.addresses, body.consignee).id,
    shippingFee: shippingFee(state, body.shipping),
    secId: body.sec_id as Id | undefined,
    time: now(),
    isCommented: false,
  };
  const answer = settle(state, order, body.password);
  state.orders.unshift(order);
  state.cart = state.cart.filter((line) => !fromCart.includes(line));
  return answer;
});

endpoint('flow/surplus/down', (state, body, call) => {
  signedIn(call);
  const order = find(state.orders, body.order_id);
  if (order.status !== 'await_pay') throw refusal('订单状态已改变');
  order.addressId = find(state.addresses, body.address_id).id;
  order.shippingFee = shippingFee(state, body.shipping_ids);
  return settle(state, order, body.password);
});

endpoint('payment/pay', (state, { id }, call) => {
  signedIn(call);
  const order = find(state.orders, id);
  if (order.status !== 'await_pay') throw refusal('订单已支付');
  const received = () => {
    if (order.status === 'await_pay') pay(state, order);
  };
  return { wxpay: wechatPayment(state, order.sn, received) };
});
