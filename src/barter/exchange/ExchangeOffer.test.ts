import { expect, test } from 'vitest';
import { X } from '../models/BarterGoodsMyGoodsModel';
import { ExchangeOffer } from './ExchangeOffer';

const goods = (goods_id: number, stock?: number) => new X({ goods_id, stock });

test('the request contains only what the shopper offers', () => {
  const offer = new ExchangeOffer();
  expect(offer.parameters).toEqual({ user_goods_num: 1 });
  offer.isTessorBarter = true;
  expect(offer.parameters).toEqual({ pay_type: 1, user_goods_num: 1, shield_num: '0.00' });
  offer.shieldNum.text = '12.5';
  offer.userGoods = goods(7, 1);
  expect(offer.parameters).toEqual({
    pay_type: 3,
    user_goods_id: 7,
    user_goods_num: 1,
    shield_num: '12.5',
  });
  offer.isTessorBarter = false;
  expect(offer.parameters).toEqual({ pay_type: 0, user_goods_id: 7, user_goods_num: 1 });
});

test('the number of items never exceeds the stock', () => {
  const offer = new ExchangeOffer();
  offer.userGoods = goods(7, 5);
  offer.userGoodsNum = 4;
  offer.userGoods = undefined;
  offer.userGoods = goods(8, 2);
  expect(offer.userGoodsNum).toBe(2);
  offer.userGoods = goods(9);
  expect(offer.userGoodsNum).toBe(1);
});
