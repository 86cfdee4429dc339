import { expect, test } from 'vitest';
import { OLGoodsInfoModel } from './OLGoodsInfoModel';

const goods = { stock: '15', seckill: {} };
const answer = { goods_img: ['1', '2', '3', '4', '5', '6'], goods_info: goods };

test('a product is read even if the mall sends a number as text', () => {
  const info = OLGoodsInfoModel.fromJson({ ...answer, cart_number: 3, detail: { shop_id: 7 } });
  expect(info.goods_info.stock).toBe(15);
  expect(info.goods_info.isInSeckill).toBe(false);
  expect(info.cart_number).toBe('3');
  expect(info.detail?.sellershopinfo).toBeUndefined();
  expect(info.photoList.map((photo) => photo.url)).toEqual(['1', '2', '3', '4', '5']);
  expect(info.toJson()).toEqual({
    goods_img: answer.goods_img,
    goods_info: expect.objectContaining({ stock: 15, sales: null }),
    total_comment_number: null,
    cart_number: '3',
    root_path: null,
    coll_num: null,
  });

  const onSale = { ...answer, goods_info: { ...goods, seckill: { id: 0 } } };
  expect(OLGoodsInfoModel.fromJson(onSale).goods_info.isInSeckill).toBe(true);
});

test.each([
  { ...answer, goods_img: undefined },
  { ...answer, goods_info: { seckill: {} } },
  { ...answer, goods_info: { stock: 15, seckill: {} } },
  { ...answer, goods_info: { stock: '1.5', seckill: {} } },
  { ...answer, goods_info: { stock: '15' } },
  { ...answer, goods_info: { ...goods, sales: '7' } },
])('a response without valid product data is rejected: %j', (json) => {
  expect(() => OLGoodsInfoModel.fromJson(json)).toThrow(TypeError);
});
