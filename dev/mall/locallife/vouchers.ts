/*
 * Sells the stores' vouchers and keeps the session's voucher orders from purchase to refund. A
 * purchase checks the number, stock, flash sale limit and payment password, then pays from the
 * balance at once or leaves the order unpaid until the WeChat payment calls back. Both ways end in
 * `pay`, which updates the status, stock and spending record together. Lists, counts and details
 * read the same array of orders, so a change shows at the next request. Refunds take two steps:
 * the shopper requests one, and an action later returns the money.
 */
import { cents, takeFromBalance } from '../balance';
import { yuan } from '../goods';
import {
  action,
  Envelope,
  endpoint,
  find,
  own,
  page,
  refusal,
  sameId,
  sharedEndpoint,
  signedIn,
} from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { day, now, timeText } from '../server/time';
import { wechatPayment } from '../wechat';
import { enterSpending, giveBack, isMerchant } from './account';
import { flashSaleOf, priceNow } from './flashSale';
import { goodsPicture } from './pictures';
import { labels, storeInfo } from './stores';
import { stores, vouchers } from './town';

interface VoucherOrder {
  id: number;
  voucherId: number;
  /**
   * How many vouchers the order is for. Every amount of the order is this times `price`.
   */
  number: number;
  /**
   * The price of one voucher when the order was made. It's copied, so a later change of the
   * voucher's price doesn't change the order.
   */
  price: number;
  status: 'unpaid' | 'paid' | 'used' | 'expired' | 'refunding' | 'refunded';
  isCommented: boolean;
  time: number;
}

/** The voucher orders. A new session has unpaid, paid, used, reviewed and expired orders. */
export const orders = own((state): VoucherOrder[] =>
  Array.from({ length: 20 }, (_, index) => {
    const store = stores(state)[(index * 3) % 24]!;
    const { id, price } = store.goods[index % store.goods.length]!;
    // The status repeats every five orders. Index 2 and 3 are both used, but only index 3 has a
    // review, so both review tabs have entries.
    const status = (['unpaid', 'paid', 'used', 'used', 'expired'] as const)[index % 5]!;
    return {
      id: 9001 + index,
      voucherId: id,
      number: 1 + (index % 3),
      price,
      status,
      isCommented: index % 5 === 3,
      time: now() - 1800 - index * day,
    };
  }),
);

/**
 * Rounding through `cents` matters because the product of a decimal price and a number can have
 * stray binary digits.
 */
export const total = ({ price, number }: VoucherOrder) => cents(price * number);

/** Returns the code that the store scans or types in. */
export const codeOf = ({ id }: VoucherOrder) => `6608${id}`;

/** Which orders each tab of the list shows, by the tab's number in the request. */
const tabs: ((order: VoucherOrder) => boolean)[] = [
  () => true,
  ({ status }) => status === 'unpaid',
  ({ status }) => status === 'paid',
  ({ status, isCommented }) => status === 'used' && !isCommented,
  ({ status, isCommented }) => status === 'used' && isCommented,
  ({ status }) => status === 'expired',
];

/**
 * Only the refund states have their own words. Other statuses fall back to '已确认' in the list,
 * where the payment and shipping fields tell them apart.
 */
const words = { refunding: '退款中', refunded: '已退款' } as Record<string, string>;

// The path is shared, so the second argument limits this handler to requests of the type
// `virtual`.
sharedEndpoint(
  'user/order/list',
  ({ type }) => type === 'virtual',
  (state, body, call) => {
    signedIn(call);
    // Filtering comes before paging, so a page is filled with matching orders only. Status 3, for
    // example, gives used orders without a review. Orders in a refund state match only tab 0.
    return page(orders(state).filter(tabs[Number(body.status)]!), body, (order) => {
      const goods = find(vouchers(state), order.voucherId);
      const amount = total(order);
      const isPaid = order.status !== 'unpaid';
      return {
        order_id: order.id,
        order_sn: `V${order.time}${order.id}`,
        order_status: words[order.status] ?? '已确认',
        pay_status: isPaid ? '已付款' : '未付款',
        shipping_status: order.status === 'used' ? '已收货' : '未发货',
        is_comment: order.isCommented ? '已点评' : '未点评',
        is_invalid: order.status === 'expired' ? '已失效' : '未失效',
        invalid_time: order.time + (order.status === 'expired' ? 1 : 90) * day,
        add_time: timeText(order.time),
        extension_code: 'virtual',
        goods_amount: amount.toFixed(2),
        order_amount: amount.toFixed(2),
        total_amount: amount.toFixed(2),
        money_paid: isPaid ? amount.toFixed(2) : '0.00',
        goods_amount_formated: yuan(amount),
        order_amount_formated: yuan(amount),
        total_amount_formated: yuan(amount),
        money_paid_formated: yuan(isPaid ? amount : 0),
        shop_name: find(stores(state), goods.storeId).name,
        total_number: order.number,
        goods: [
          {
            order_id: order.id,
            goods_number: order.number,
            goods_id: goods.id,
            goods_name: goods.name,
            goods_attr: '',
            goods_price: order.price.toFixed(2),
            goods_thumb: goodsPicture(state, goods),
            goods_price_formated: yuan(order.price),
          },
        ],
      };
    });
  },
);

// The counts come in the order of `tabs`, and the first one, for all orders, is skipped. A tab
// that is added or moved there must be added or moved here, too, or the counts get the wrong
// names.
endpoint('business/user/order', (state, _, call) => {
  signedIn(call);
  const [, nopaid, noused, comment, complete, invalid] = tabs.map((tab) => orders(state).filter(tab).length);
  return { nopaid, noused, comment, complete, invalid };
});

endpoint('business/order/detail', (state, { orderid }, call) => {
  signedIn(call);
  const order = find(orders(state), orderid);
  const goods = find(vouchers(state), order.voucherId);
  return {
    code: 0,
    msg: '',
    data: {
      goods_name: goods.name,
      goods_number: order.number,
      goods_price: order.price.toFixed(2),
      goods_thumb: goodsPicture(state, goods),
      img_url: state.picture(`code/${codeOf(order)}`),
      point_sn: codeOf(order),
      pay_status: order.status === 'unpaid' ? 0 : 2,
      rz_shopName: find(stores(state), goods.storeId).name,
    },
  };
});

/**
 * The ids of the vouchers that the shopper likes. The voucher's own `likes` never includes this
 * like, so the detail adds 1 while the id is in the set.
 */
const liked = own(() => new Set<number>());

endpoint('goods/fictitious/detail', (state, { id }, call) => {
  const goods = find(vouchers(state), id);
  const store = find(stores(state), goods.storeId);
  const isLiked = !!call.token && liked(state).has(goods.id);
  return {
    goods: {
      goods_id: goods.id,
      goods_name: goods.name,
      goods_price: goods.price.toFixed(2),
      market_price: goods.marketPrice.toFixed(2),
      goods_thumb: goodsPicture(state, goods),
      goods_img: [1, 2, 3].map((view) => goodsPicture(state, goods, view)),
      goods_brief: store.title,
      extension_code: 'virtual',
      fabulous: goods.likes + (isLiked ? 1 : 0),
      give: isLiked,
      sales: goods.sales,
      stock: goods.stock,
      volume_month: Math.round(goods.sales / 12),
      is_hot: goods.sales > 3000 ? 1 : 0,
      is_new: goods.id % 7 === 0 ? 1 : 0,
      is_best: goods.likes > 200 ? 1 : 0,
      goods_label: labels(goods),
      seckill: flashSaleOf(state, goods),
    },
    seller: {
      rz_shopName: store.name,
      sellershopinfo: storeInfo(state, store),
      shop_id: store.id,
      user_id: store.id,
      user_ru: false,
    },
  };
});

// Switches the like on or off: `delete` returns false if the id wasn't in the set, and only then
// is it added. The voucher's own id is stored, not the request's value, because the detail looks
// for that id.
endpoint('goods/fictitious/give', (state, { id }, call) => {
  signedIn(call);
  const { id: goodsId } = find(vouchers(state), id);
  if (!liked(state).delete(goodsId)) liked(state).add(goodsId);
});

/** Whether the shopper has entered the right payment password. It has to be entered again after each payment. */
const checks = own(() => ({ isRight: false }));

// The result is stored before a refusal is thrown, so a wrong password also cancels a right one
// entered earlier.
endpoint('balance/checked/password', (state, { password }, call) => {
  signedIn(call);
  checks(state).isRight = password === state.user.payPassword;
  if (!checks(state).isRight) throw refusal('支付密码错误');
});

/**
 * Settles an order once. A second call returns at the first line, for example when a WeChat
 * payment calls back after the order was paid from the balance. Stock falls here and not when the
 * order is made, so unpaid orders reserve nothing. The money is taken before the status changes,
 * so an error there leaves the order unpaid.
 */
function pay(state: MallState, order: VoucherOrder) {
  if (order.status !== 'unpaid') return;
  const goods = find(vouchers(state), order.voucherId);
  takeFromBalance(state, total(order), goods.name);
  order.status = 'paid';
  goods.stock -= order.number;
  checks(state).isRight = false;
  enterSpending(state, goods.name, total(order));
}

// Takes a new order, or pays an unpaid one if the request has an `orderId`. All checks come before
// the order is made or changed, so a refused request leaves no trace.
endpoint('flow/fictitious/down', (state, { goods_id, sec_id, number, orderId }, call) => {
  signedIn(call);
  if (isMerchant(state)) throw refusal('当前账号为商家用户，无法购买');
  const goods = find(vouchers(state), goods_id);
  const limit = flashSaleOf(state, goods)?.sec_limit;
  // Written as a negation so that a missing number or NaN is refused as well as zero and negative
  // numbers.
  if (!(number > 0)) throw refusal('请选择购买数量');
  if (number > goods.stock) throw refusal('库存不足');
  if (limit && number > Number(limit)) throw refusal(`该商品限购${limit}件`);
  // The password is needed as soon as there is any money in the balance, even if it doesn't cover
  // the order.
  if (state.user.money > 0 && !checks(state).isRight) throw refusal('请输入余额支付密码');

  const unpaid = orderId ? find(orders(state), orderId) : undefined;
  if (unpaid && unpaid.status !== 'unpaid') throw refusal('订单已支付');
  // An unpaid order is used again with its old price, while a new one gets the price of this
  // moment. New ids follow the highest one: 9021 comes after the 20 orders of a new session.
  const order: VoucherOrder = unpaid ?? {
    id: Math.max(...orders(state).map(({ id }) => id)) + 1,
    voucherId: goods.id,
    number,
    price: priceNow(state, goods, sec_id),
    status: 'unpaid',
    isCommented: false,
    time: now(),
  };
  order.number = number;
  if (!unpaid) orders(state).unshift(order);
  if (state.user.money >= total(order)) {
    pay(state, order);
    return { orderid: order.id };
  }
  // The order stays in the list as unpaid until the callback runs `pay`. Code 2 with `wxpay` tells
  // this answer apart from the plain one for a paid order.
  const wxpay = wechatPayment(state, `V${order.id}`, () => pay(state, order));
  return new Envelope({ code: 2, data: { orderid: order.id, wxpay } });
});

/**
 * Decides whether an after-sales request is about a voucher, by looking for its order id among the
 * voucher orders.
 */
const isVoucher = ({ orderid }: { orderid?: unknown }, state: MallState) =>
  orders(state).some(({ id }) => sameId(id, orderid));

sharedEndpoint('order/aftersale/reason', isVoucher, () =>
  ['买多了或买错了', '计划有变 没时间消费', '商家停业或无法预约', '其他'].map((cause_name, index) => ({
    cause_id: 21 + index,
    cause_name,
    is_show: 1,
    parent_id: 0,
    sort_order: index,
  })),
);

// Only paid orders that haven't been used can be refunded. The status changes at once, which also
// blocks a second request, but the money comes back only with the action below.
sharedEndpoint('order/aftersale/create', isVoucher, (state, { orderid, reason_id }, call) => {
  signedIn(call);
  const order = find(orders(state), orderid);
  if (order.status !== 'paid') throw refusal('该订单不能退款');
  if (!reason_id) throw refusal('请选择退款原因');
  order.status = 'refunding';
  return { msg: '退款申请已提交' };
});

/** Makes the stores accept all requested refunds. */
action('voucher/refund', (state) => {
  // Refunded orders no longer match the filter, so running the action again doesn't return the
  // money twice.
  for (const order of orders(state).filter(({ status }) => status === 'refunding')) {
    order.status = 'refunded';
    giveBack(state, '提货券退款', total(order));
  }
});
