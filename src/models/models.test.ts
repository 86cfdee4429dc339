import { expect, test } from 'vitest';
import { AddressModel } from './AddressModel';
import { AdsenseGroupModel } from './AdsenseGroupModel';
import { BonusModel } from './BonusModel';
import { GoodsListModel } from './GoodsListModel';
import { GoodsSuggestListModel } from './GoodsSuggestListModel';
import { MineUserInfo } from './MineUserInfo';
import { SeckillModel } from './SeckillModel';
import { UserInfoModel } from './UserInfoModel';

test('an id with two names has the same value under both', () => {
  const ids = (json: object) => {
    const goods = GoodsListModel.fromJson(json);
    return [goods.goods_id, goods.id];
  };
  expect(ids({ goods_id: 15, id: 9 })).toEqual([15, 15]);
  expect(ids({ goods_id: null, id: '9' })).toEqual([9, 9]);
  expect(ids({ goods_id: '', id: 9 })).toEqual([0, 0]);
  expect(AddressModel.fromJson({ id: 5, default_address: '1' }).toJson()).toMatchObject({
    id: 5,
    address_id: 5,
    default_address: true,
  });
});

test('the JSON of a suggested product does not contain its member prices', () => {
  const goods = GoodsSuggestListModel.fromJson({ goods_id: 12, vip: '9.00', unformatted_promote_price: 3 });
  expect(goods).toMatchObject({ vip: '9.00', name: undefined, img: undefined });
  expect(goods.toJson()).toMatchObject({ goods_id: 12, brief: null });
  for (const key of ['vip', 'pu', 'goods_shield', 'img']) expect(goods.toJson()).not.toHaveProperty(key);
  for (const wrong of [{ goods_id: '12' }, { unformatted_promote_price: '3' }, { img: { small: 1 } }])
    expect(() => GoodsSuggestListModel.fromJson(wrong)).toThrow();
});

test('empty records have the right lists and keys', () => {
  expect(new SeckillModel().goods_list).toBeUndefined();
  expect(SeckillModel.fromJson({ goods_list: [] }).goods_list).toEqual([]);
  expect(new AdsenseGroupModel().adsense).toEqual([]);
  expect(() => AdsenseGroupModel.fromJson({ adsense: ['x'] })).toThrow('adsense');
  expect(Object.keys(new BonusModel().toJson())).toHaveLength(30);
  expect(Object.keys(new UserInfoModel().toJson())).toHaveLength(23);
});

test('a guest has no user record', () => {
  for (const nobody of [[], false, null, undefined])
    expect(MineUserInfo.fromJson({ userInfo: nobody }).userInfo).toBeUndefined();
  expect(MineUserInfo.fromJson({ userInfo: { id: 7 } }).toJson()).toMatchObject({ userInfo: { id: 7 } });
  expect(MineUserInfo.fromJson({}).toJson()).toEqual({});
  expect(() => MineUserInfo.fromJson({ order: [] })).toThrow('order');
});
