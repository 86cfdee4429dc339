import { expect, test } from 'vitest';
import { GiftcardOrderListModel } from './GiftcardOrderListModel';

test('an array in `goods_list` is ignored', () => {
  expect(GiftcardOrderListModel.fromJson({ goods_list: [{}] }).toJson()).toMatchObject({ goods_list: null });
});
