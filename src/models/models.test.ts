import { expect, test } from 'vitest';
import { AddressModel } from './AddressModel';
import { AdsenseGroupModel } from './AdsenseGroupModel';
import { BonusModel } from './BonusModel';
import { CategoryModel } from './CategoryModel';
import { DiscountCardOrderModel } from './DiscountCardOrderModel';
import { FeedbackTypeModel } from './FeedbackTypeModel';
import { GiftcardOrderListModel } from './GiftcardOrderListModel';
import { GoodsListModel } from './GoodsListModel';
import { GoodsSuggestListModel } from './GoodsSuggestListModel';
import { parseJson } from './json';
import { MineUserInfo } from './MineUserInfo';
import { PaymentModel } from './PaymentModel';
import { SeckillModel } from './SeckillModel';
import { TopicInfoModel } from './TopicInfoModel';
import { UserInfoModel } from './UserInfoModel';
import { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';
import { VideoDetailModel } from './VideoDetailModel';

test('an id under two names', () => {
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

test('a payment is known by a whole number only', async () => {
  const id = async (json: string) => PaymentModel.fromJson(await parseJson(json)).pay_id;
  const values = ['4', '"4"', '4.0', 'true', 'null'];
  expect(await Promise.all(values.map((value) => id(`{"pay_id":${value}}`)))).toEqual([4, 4, 0, 0, 0]);
});

test('a video links goods or something else', () => {
  const linked = (json: object) => VideoDetailModel.fromJson(json).link_data;
  expect(linked({ link_type: 'GOODS', link_data: { goods_id: '5' } })).toMatchObject({ goods_id: 5 });
  expect(linked({ link_type: 'GOODS', link_data: {} })).toBeInstanceOf(VideoDetailLinkTypeGoodsModel);
  expect(linked({ link_type: 'GOODS', link_data: [] })).toBeUndefined();
  expect(linked({ link_type: 'goods', link_data: { goods_id: '5' } })).toEqual({ goods_id: '5' });
});

test('a category tree', () => {
  const tree = { id: 1, name: '', image: '', ad_img: '', children: [null, { id: '2', children: [] }] };
  const category = CategoryModel.fromJson(tree);
  expect(category.children?.[1]?.id).toBe(2);
  const child = { id: 2, name: '', image: '', ad_img: '', children: [] };
  expect(category.toJson()).toEqual({ ...tree, children: [null, child] });
  expect(() => CategoryModel.fromJson({ children: [{ children: [5] }] })).toThrow('children');
  expect(() => CategoryModel.fromJson(null)).toThrow();
});

test('suggested goods are read strictly and written without the member prices', () => {
  const goods = GoodsSuggestListModel.fromJson({ goods_id: 12, vip: '9.00', unformatted_promote_price: 3 });
  expect(goods).toMatchObject({ vip: '9.00', name: undefined, img: undefined });
  expect(goods.toJson()).toMatchObject({ goods_id: 12, brief: null });
  for (const key of ['vip', 'pu', 'goods_shield', 'img']) expect(goods.toJson()).not.toHaveProperty(key);
  for (const wrong of [{ goods_id: '12' }, { unformatted_promote_price: '3' }, { img: { small: 1 } }])
    expect(() => GoodsSuggestListModel.fromJson(wrong)).toThrow();
});

test('lists that may be absent, and what stays outside the JSON', () => {
  expect(new SeckillModel().goods_list).toBeUndefined();
  expect(SeckillModel.fromJson({ goods_list: [] }).goods_list).toEqual([]);
  expect(new AdsenseGroupModel().adsense).toEqual([]);
  expect(() => AdsenseGroupModel.fromJson({ adsense: ['x'] })).toThrow('adsense');
  expect(TopicInfoModel.fromJson({ topic_type: ['a', 2] }).toJson()).toMatchObject({ topic_type: ['a', 2] });
  expect(TopicInfoModel.fromJson({ topic_type: 'a' }).topic_type).toBeUndefined();
  expect(GiftcardOrderListModel.fromJson({ goods_list: [{}] }).toJson()).toMatchObject({ goods_list: null });

  const type = new FeedbackTypeModel({ type_code: 'a' });
  type.is_selected = true;
  expect(type.toJson()).toEqual({ type_name: '', type_code: 'a' });
  expect(Object.keys(new BonusModel().toJson())).toHaveLength(30);
  expect(Object.keys(new UserInfoModel().toJson())).toHaveLength(23);
});

test('voucher orders and the signed-in user', () => {
  const order = DiscountCardOrderModel.fromJson({
    sec_id: 12,
    is_invalid: '未失效',
    invalid_time: 5,
    goods: [],
  });
  expect(order.sec_id).toBe('12');
  expect(order.toJson()).toMatchObject({ order_id: null, goods: [] });
  for (const key of ['sec_id', 'is_invalid', 'invalid_time']) expect(order.toJson()).not.toHaveProperty(key);
  expect(new DiscountCardOrderModel().toJson()).not.toHaveProperty('goods');

  for (const nobody of [[], false, null, undefined])
    expect(MineUserInfo.fromJson({ userInfo: nobody }).userInfo).toBeUndefined();
  expect(MineUserInfo.fromJson({ userInfo: { id: 7 } }).toJson()).toMatchObject({ userInfo: { id: 7 } });
  expect(MineUserInfo.fromJson({}).toJson()).toEqual({});
  expect(() => MineUserInfo.fromJson({ order: [] })).toThrow('order');
});
