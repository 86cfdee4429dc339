/*
 * Checks the mall server against the models that the app uses to read its answers, and then plays
 * through whole purchases. The table test sends one request per endpoint and fails on an answer
 * that is empty or has a key its model lacks. The other tests follow money, vouchers and time
 * slots across several requests and events, often repeating a step to prove that it takes effect
 * once. They depend on the fixed ids, prices and shares of the sample stores, so changing that
 * data can break them.
 */
import { beforeEach, expect, test } from 'vitest';
import { OLMallHomeBannerModel } from '@/locallife/mall/OLMallHomeBannerModel';
import {
  OLSeckillBannerModel,
  OLSeckillGoodsModel,
  OLSeckillTimeLineModel,
} from '@/locallife/mall/seckillModels';
import { AppUpdateModel } from '@/locallife/models/AppUpdateModel';
import { ArticleCatListModel, ArticleModel } from '@/locallife/models/ArticleModel';
import { BusinessCatListModel } from '@/locallife/models/BusinessCatListModel';
import { BusinessListModel } from '@/locallife/models/BusinessListModel';
import { BusinessOrderDetailModel } from '@/locallife/models/BusinessOrderDetailModel';
import { BusinessRankingListModel } from '@/locallife/models/BusinessRankingListModel';
import { BusinessShopDetailModel } from '@/locallife/models/BusinessShopDetailModel';
import { BusinessShopGoodsModel } from '@/locallife/models/BusinessShopGoodsModel';
import { BusinessShopListModel } from '@/locallife/models/BusinessShopListModel';
import { DiscountCardOrderModel } from '@/locallife/models/DiscountCardOrderModel';
import { GoodsFictitiousDetailModel } from '@/locallife/models/GoodsFictitiousDetailModel';
import { HomeAdvNewsModel } from '@/locallife/models/HomeAdvNewsModel';
import { HomeTouchModel } from '@/locallife/models/HomeTouchModel';
import { HomeUserIndexModel } from '@/locallife/models/HomeUserIndexModel';
import {
  BusinessWriteOffLogModel,
  SellerPayLogModel,
  SellerUpvoiceModel,
  StoreWriteoffQrcodeModel,
} from '@/locallife/models/merchantAnswers';
import { SellerOrderFictitiousModel } from '@/locallife/models/SellerOrderFictitiousModel';
import { UserAccountLogModel } from '@/locallife/models/UserAccountLogModel';
import { UserLasshourModel } from '@/locallife/models/UserLasshourModel';
import { UserOrderNosettlementModel } from '@/locallife/models/UserOrderNosettlementModel';
import { UserStoreCodeModel } from '@/locallife/models/UserStoreCodeModel';
import { DiscountCardNumModel } from '@/member/centre/DiscountCardNumModel';
import { InviteUserModel, UserPromotionPosterModel } from '@/member/invitation/inviteAnswers';
import { InviteTeamListModel } from '@/member/team/InviteTeamListModel';
import { InviteTeamRankModel } from '@/member/team/InviteTeamRankModel';
import { BankCardModel } from '@/models/BankCardModel';
import { GoodsFictitiousCommentModel } from '@/models/GoodsFictitiousCommentModel';
import { isObject } from '@/models/json';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import type { ModelOf } from '@/models/record';
import type { MallControl } from '../MallControl';
import { ask as send, serveMall } from '../server/testMall';

const openMall = serveMall();
let mall: MallControl;
// Each test calls `openMall` afresh before it runs. `void` hides the assigned value, because
// Vitest treats a function returned from `beforeEach` as a cleanup.
beforeEach(() => void (mall = openMall()));

/**
 * Lifts `msg` out of the data, since most tests check just the text of a refusal or confirmation.
 * An answer without data gives undefined and doesn't throw.
 */
async function ask(endpoint: string, body?: object) {
  const { code, data } = await send(mall, endpoint, body);
  return { code, data, msg: data?.msg };
}

/** Returns the keys of an answer that its record doesn't have. */
const unknownKeys = (json: unknown, record: unknown): string[] =>
  Array.isArray(json)
    ? json.flatMap((entry, index) => unknownKeys(entry, (record as unknown[])[index]))
    : isObject(json)
      ? Object.keys(json).flatMap((key) =>
          key in (record as object) ? unknownKeys(json[key], (record as Record<string, unknown>)[key]) : key,
        )
      : [];

/**
 * A range this wide keeps the order query from depending on the day the tests run.
 */
const today = { start_time: '2020-1-1 00:00:00', end_time: '2099-1-1 23:59:59' };
/**
 * A point inside the first district's area, about 270 m from store 5001, so that the answers
 * contain real distances.
 */
const place = { lat: 23.13, lng: 113.32 };

// Each row holds an endpoint, a request body and the model that reads the answer. Several rows ask
// for a later page on purpose and need enough sample data: store 5001 has 14 vouchers, so page 2
// of 10 holds 4, and the team has 25 members, so page 3 of 10 holds 5.
test.each([
  ['app/device', {}, AppUpdateModel],
  ['home/touch', {}, HomeTouchModel],
  ['home/advnew', { page: 1, size: 10 }, HomeAdvNewsModel],
  ['article/cat/list', {}, ArticleCatListModel],
  ['article', { cat_id: 0, page: 1, size: 15 }, ArticleModel],
  ['user/account/log', { type: 3, page: 1, size: 10 }, UserAccountLogModel],
  ['user/lasshour', { page: 1, size: 20 }, UserLasshourModel],
  ['user/order/nosettlement', { page: 1, size: 10 }, UserOrderNosettlementModel],
  ['user/store/code', { strkey: 'store-5001' }, UserStoreCodeModel],
  ['business/list', { ...place, page: 1, size: 20, keywords: '' }, BusinessListModel],
  ['business/info', place, BusinessListModel],
  ['business/cat/list', {}, BusinessCatListModel],
  ['business/ranking/list', {}, BusinessRankingListModel],
  ['business/shop/list', { ...place, bid: 61, cid: 1, page: 2 }, BusinessShopListModel],
  ['business/shop/detail', { bid: 5001, ...place }, BusinessShopDetailModel],
  ['business/shop/goods', { bid: 5001, page: 2, size: 10 }, BusinessShopGoodsModel],
  ['store/fictitious/comment', { bid: 5001, page: 1, size: 10 }, GoodsFictitiousCommentModel],
  ['goods/fictitious/comment', { id: 500100, page: 1, size: 10 }, GoodsFictitiousCommentModel],
  ['user/getcard', {}, BankCardModel],
  ['goods/fictitious/detail', { id: 500101 }, GoodsFictitiousDetailModel],
  ['user/order/list', { type: 'virtual', status: 0, page: 1, size: 15 }, DiscountCardOrderModel],
  ['business/user/order', {}, DiscountCardNumModel],
  ['business/order/detail', { orderid: '9002' }, BusinessOrderDetailModel],
  ['index', {}, OLMallHomeBannerModel],
  ['index/goods', { page: 2, price_desc: 'asc' }, OLGoodsModel],
  ['seckill/data/time', { type: 0 }, OLSeckillTimeLineModel],
  ['seckill/data/list', { type: 0, page: 1, size: 10, sec_id: '1', tb_id: '2' }, OLSeckillGoodsModel],
  ['seckill/banner', {}, OLSeckillBannerModel],
  ['invite/user', {}, InviteUserModel],
  ['user/promotion_poster', { poster_id: 2 }, UserPromotionPosterModel],
  ['invite/team/list', { pagination: { page: 3, count: 10 } }, InviteTeamListModel],
  ['invite/team/rank', { type: 'income_7days' }, InviteTeamRankModel],
  ['store/writeoff/qrcode', {}, StoreWriteoffQrcodeModel],
  ['seller/upvoice', { type: 'get' }, SellerUpvoiceModel],
  ['seller/pay/log', { page: 1 }, SellerPayLogModel],
  ['business/writeoff/log', { page: 2, size: 10 }, BusinessWriteOffLogModel],
  ['seller/order/fictitious', { ...today, page: 1, size: 10 }, SellerOrderFictitiousModel],
] as [string, object, ModelOf<object>][])('the module can read %s', async (endpoint, body, model) => {
  // Matches endpoints that begin with `seller` or contain `writeoff` anywhere, because `^` belongs
  // to the first alternative alone. These are asked as a seller, the others with the initial
  // account.
  if (/^seller|writeoff/.test(endpoint)) await mall.act('becomeSeller');
  const { code, data } = await ask(endpoint, body);
  expect(code).toBe(0);
  // Makes a list of both a single object and an array, so one loop handles either form.
  const records = [data].flat();
  // An empty list would pass the loop below without checking anything, so it has to fail here.
  expect(records).not.toEqual([]);
  // The check goes one way: it finds keys that the server sends and the model doesn't know, not
  // keys that the model expects and the server leaves out. Comparing with an empty array makes a
  // failure print the names.
  for (const record of records) expect(unknownKeys(record, model.fromJson(record))).toEqual([]);
});

/**
 * Reads the balance through the app's own model, as a text with two decimals, and sends a new
 * request each time so that it sees the latest state.
 */
const money = async () => HomeUserIndexModel.fromJson((await ask('home/user/index')).data).user_money;

test('WeChat pays what the balance doesn’t cover', async () => {
  // Store 5001 charges 90 percent, so the bill of 50.00 comes to 45.00. The balance covers 20 of
  // that and leaves 25 for WeChat.
  await mall.act('account', { money: 20 });
  const bill = { strkey: 'store-5001', price: '50.00' };
  // The balance isn't empty, so a bill without the password is refused before any money moves.
  expect((await ask('user/store/pay', bill)).msg).toBe('支付密码错误');
  const pay = () => ask('user/store/pay', { ...bill, password: '123456' });
  expect(await pay()).toMatchObject({ code: 2, data: { pay_id: expect.any(Number) } });
  // The first bill has taken the whole balance although it isn't fully paid. That is also why the
  // next bill needs no password.
  expect(await money()).toBe('0.00');
  // When the shopper pays the next bill, the money for the unfinished bill returns to the balance. The next bill is
  // still paid completely with WeChat, as the shopper has agreed.
  const { data } = await ask('user/store/pay', bill);
  await ask('user/account/pay', { pay_id: data.pay_id });
  await mall.act('payment/received');
  // The same event is sent again, and the checks below must still hold after it.
  await mall.act('payment/received');
  const [entry] = (await ask('user/account/log', { type: 1, page: 1, size: 10 })).data.list;
  // The entry shows what was paid and what was saved, not the price of 50.00 before the discount.
  expect(entry).toMatchObject({ type: '老城早茶楼', money: '45.00', discount_price: '5.00' });
  expect((await ask('user/account/pay', { pay_id: data.pay_id })).msg).toBe('该账单已支付');
  // The 20 taken for the first bill is back, and the second bill used none of it.
  expect(await money()).toBe('20.00');
});

test('a voucher can be redeemed and reviewed only once', async () => {
  // Two vouchers at 28 cost 56, so a balance of 30 can't cover the order and WeChat has to pay the
  // rest.
  await mall.act('account', { money: 30 });
  const order = { goods_id: 500200, number: 2, mobile: '', openid: '123', pay_type: 'APP' };
  expect((await ask('flow/fictitious/down', order)).msg).toBe('请输入余额支付密码');
  // The order itself carries no password. It is checked in a request of its own, after which the
  // same order is accepted.
  await ask('balance/checked/password', { password: '123456' });
  const placed = await ask('flow/fictitious/down', order);
  expect(placed.code).toBe(2);
  const orderId = placed.data.orderid;
  // Sending the order again with its id must continue the unpaid order and not create a second
  // one.
  expect((await ask('flow/fictitious/down', { ...order, orderId })).data.orderid).toBe(orderId);
  // Unlike a bill at the till, an order leaves the balance untouched until the WeChat payment
  // arrives; then both parts are taken together.
  expect(await money()).toBe('30.00');
  await mall.act('payment/received');
  expect(await money()).toBe('0.00');

  const code = (await ask('business/order/detail', { orderid: orderId })).data.data.point_sn;
  expect((await ask('business/order/writeoff', { strkey: code })).msg).toBe('您还不是商家');
  // Turns the same account into a merchant, so the shopper who bought the voucher can also redeem
  // it in this test.
  await mall.act('account', { group: 2 });
  expect((await ask('business/order/writeoff', { strkey: code })).code).toBe(0);
  // The same code is sent a second time to prove that a voucher can't be redeemed twice.
  expect((await ask('business/order/writeoff', { strkey: code })).msg).toBe('该券已使用');
  const review = { id: order.goods_id, img_url: '', content: '好吃', orderid: orderId };
  expect((await ask('goods/fictitious/create_comment', review)).code).toBe(0);
  expect((await ask('goods/fictitious/create_comment', review)).msg).toBe('该订单已点评');
  // With a page size of 1, this also proves that the new review comes before the sample reviews.
  const { list } = (await ask('goods/fictitious/comment', { id: order.goods_id, page: 1, size: 1 })).data;
  expect(list[0].content).toBe('好吃');
});

test('refunds and withdrawals move money only once', async () => {
  await mall.act('account', { money: 100 });
  const refund = { orderid: 9002, reason_id: 21, type: 'virtual' };
  // Reads the amount before the refund is requested, from the first order in the list. The sum
  // below holds if that is order 9002, so the order of the sample list matters.
  const { total_amount } = (await ask('user/order/list', { type: 'virtual', status: 2, page: 1 })).data[0];
  expect((await ask('order/aftersale/create', refund)).msg).toBe('退款申请已提交');
  // The second request must be refused while the first is still waiting for its refund.
  expect((await ask('order/aftersale/create', refund)).msg).toBe('该订单不能退款');
  await mall.act('voucher/refund');
  // Refunding again must not add the amount a second time, which the balance below would show.
  await mall.act('voucher/refund');
  // The sum is a floating-point number, so it is compared to two decimals and not exactly.
  expect(Number(await money())).toBeCloseTo(100 + Number(total_amount));
  await mall.act('account', { money: 20 });
  const withdraw = (amount: string) => ask('user/account/withdrawal', { amount, card_id: 71 });
  // The first amount has three decimals, and the second is one hundredth more than the balance of
  // 20. Both must leave the balance as it is.
  expect([(await withdraw('12.345')).msg, (await withdraw('20.01')).msg]).toEqual([
    '提现金额有误',
    '余额不足',
  ]);
  await withdraw('12.34');
  // 20 - 12.34 = 7.66, which also shows that the two refused withdrawals took nothing.
  expect(await money()).toBe('7.66');
});

test('the next time slot of a flash sale starts when the running one ends', async () => {
  // Joins the statuses of the time slots into one text, so that a single comparison covers all
  // slots and their order.
  const running = async () => {
    const line = OLSeckillTimeLineModel.fromJson((await ask('seckill/data/time')).data);
    return line.data?.map(({ status }) => status).join('');
  };
  expect(await running()).toBe('2100');
  await mall.act('flashSale/ends', { seconds: 0 });
  // The 1 has moved from the second slot to the third, and the slot before it now has the same
  // status as the first.
  expect(await running()).toBe('2210');
});
