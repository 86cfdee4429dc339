import { beforeAll, expect, test } from 'vitest';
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
import type { MallControl } from '../MallControl';
import { ask as send, serveMall } from '../server/testMall';

const openMall = serveMall();
let mall: MallControl;
beforeAll(() => void (mall = openMall()));

/** Returns the data of an answer, or the message of a refusal. */
async function ask(endpoint: string, body?: object, token?: string) {
  const { code, data } = await send(mall, endpoint, body, token);
  return code ? data.msg : data;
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
] as [string, object, ModelOf<BaseModel>][])('the module can read %s', async (endpoint, body, model) => {
  const data = await ask(endpoint, body);
  const records = [data].flat();
  expect(records).not.toEqual([]);
  for (const record of records) {
    const written = JSON.parse(JSON.stringify(model.fromJson(record).toJson()));
    expect(written).toMatchObject(record);
  }
});

test('each step of an exchange can be taken only once', async () => {
  const [wanted] = await ask('barter/goods/shopclass', { shieldType: 'SORT_DESC' });
  const [given] = (await ask('barter/goods/mygoods')).list;
  const start = (user_goods_num: number) => {
    const asked = { goods_id: wanted.goods_id, number: 1, address_id: 51 };
    const offer = { pay_type: 3, shield_num: '12.5', user_goods_id: given.goods_id, user_goods_num };
    return ask('barter/order/creat', { ...asked, ...offer });
  };
  expect([await start(9), await start(1)]).toEqual(['库存不足', null]);
  const orderid = (await ask('barter/order/list', { status: '0' })).list[0].order_id;

  const step = (status: number, token?: string) =>
    ask('barter/order/uporderstatus', { orderid, status, courier_number: 'SF1' }, token);
  const seen = async (token?: string) => {
    const { seller, pay_status, merch_pay_status } = await ask('barter/order/detial', { orderid }, token);
    return [seller, pay_status, merch_pay_status];
  };
  expect(await step(1)).toBe('只有卖家可以处理该订单');
  expect(await step(2)).toBe('订单当前不能发货');
  expect([await step(1, 'neighbour'), await step(1, 'neighbour')]).toEqual([null, '该订单已处理']);
  expect([await step(2), await step(2), await step(3)]).toEqual([null, '订单当前不能发货', '对方尚未发货']);
  expect([await step(2, 'neighbour'), await step(3, 'neighbour')]).toEqual([null, null]);
  // Each side confirms the parcel that it received, in any order.
  expect(await seen()).toEqual([0, 4, 2]);
  expect(await seen('neighbour')).toEqual([1, 4, 2]);
  expect(await step(3)).toBe(null);
  const done = await ask('barter/order/list', { status: '4' }, 'neighbour');
  expect(done.list[0]).toMatchObject({ order_id: orderid });
});
