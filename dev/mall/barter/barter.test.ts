import { expect, test } from 'vitest';
import { BarterGoodsMyGoodsModel } from '@/barter/models/BarterGoodsMyGoodsModel';
import { BarterGoodsShopClassModel } from '@/barter/models/BarterGoodsShopClassModel';
import { BarterListModel } from '@/barter/models/BarterListModel';
import { BarterMyCollectionModel } from '@/barter/models/BarterMyCollectionModel';
import { BarterOrderDetailModel } from '@/barter/models/BarterOrderDetailModel';
import { BarterOrderListModel } from '@/barter/models/BarterOrderListModel';
import { BarterGoodsCategoryListModel, BarterMyNeedsModel } from '@/barter/models/barterCategories';
import { HomeGoodsModel } from '@/barter/models/HomeGoodsModel';
import { BarterMyBannerModel, UserLevelModel, UserVipModel } from '@/barter/models/vipModels';
import type { BaseModel, ModelOf } from '@/models/record';
import { type Body, Envelope, endpoints } from '../server/endpoint';
import { MallState } from '../server/MallState';
import './articles';
import './goods';
import './member';
import './orders';

const state = new MallState('http://mall');

/** The envelope's "data", or the words of a refusal. */
function ask(endpoint: string, body: Body = {}, token = 'demo') {
  let answer: unknown;
  try {
    answer = endpoints.get(endpoint)!(state, body, { endpoint, headers: {}, token });
  } catch (refused) {
    answer = refused;
  }
  const { data, code } = answer instanceof Envelope ? (answer.json as Body) : { data: answer, code: 0 };
  return code ? data.msg : JSON.parse(JSON.stringify(data ?? null));
}

test.each([
  ['barter/goods/shopclass', { page: 1 }, BarterGoodsShopClassModel],
  ['barter/list', { page: 1, keywords: '包' }, BarterListModel],
  ['barter/goods/category', { level: 3 }, BarterGoodsCategoryListModel],
  ['barter/goods/mygoods', {}, BarterGoodsMyGoodsModel],
  ['barter/order/list', {}, BarterOrderListModel],
  ['barter/order/detial', { orderid: 640 }, BarterOrderDetailModel],
  ['barter/my/needs', {}, BarterMyNeedsModel],
  ['barter/my/banner', {}, BarterMyBannerModel],
  ['home/goods', {}, HomeGoodsModel],
  ['user/level', {}, UserLevelModel],
  ['user/vip', {}, UserVipModel],
  ['user/collectgoods', {}, BarterMyCollectionModel],
] as [string, object, ModelOf<BaseModel>][])('the module can read %s', (endpoint, body, model) => {
  const data = ask(endpoint, body);
  const records = [data].flat();
  expect(records).not.toEqual([]);
  for (const record of records) {
    const written = JSON.parse(JSON.stringify(model.fromJson(record).toJson()));
    expect(written).toMatchObject(record);
  }
});

test('two people exchange goods, each step once', () => {
  const wanted = ask('barter/goods/shopclass', { shieldType: 'SORT_DESC' })[0];
  const [given] = ask('barter/goods/mygoods').list;
  const order = { goods_id: wanted.goods_id, number: 1, address_id: 51, pay_type: 3, shield_num: '12.5' };
  expect(ask('barter/order/creat', { ...order, user_goods_id: given.goods_id, user_goods_num: 9 })).toBe(
    '库存不足',
  );
  expect(ask('barter/order/creat', { ...order, user_goods_id: given.goods_id, user_goods_num: 1 })).toBe(
    null,
  );
  const orderid = ask('barter/order/list', { status: '0' }).list[0].order_id;

  const step = (status: number, token?: string) =>
    ask('barter/order/uporderstatus', { orderid, status, courier_number: 'SF1' }, token);
  const seen = (token?: string) => {
    const { seller, pay_status, merch_pay_status } = ask('barter/order/detial', { orderid }, token);
    return [seller, pay_status, merch_pay_status];
  };
  expect(step(1)).toBe('只有卖家可以处理该订单');
  expect(step(2)).toBe('订单当前不能发货');
  expect([step(1, 'neighbour'), step(1, 'neighbour')]).toEqual([null, '该订单已处理']);
  expect([step(2), step(2), step(3)]).toEqual([null, '订单当前不能发货', '对方尚未发货']);
  expect([step(2, 'neighbour'), step(3, 'neighbour')]).toEqual([null, null]);
  expect([seen(), seen('neighbour')]).toEqual([
    [0, 4, 2],
    [1, 4, 2],
  ]);
  expect(step(3)).toBe(null);
  expect(ask('barter/order/list', { status: '4' }, 'neighbour').list[0]).toMatchObject({ order_id: orderid });
});
