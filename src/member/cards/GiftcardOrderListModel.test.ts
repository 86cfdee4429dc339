import { expect, test } from 'vitest';
import { GiftcardOrderListModel } from './GiftcardOrderListModel';

test('the goods of a pick-up order are one object, never a list', () => {
  expect(GiftcardOrderListModel.fromJson({ goods_list: [{}] }).toJson()).toMatchObject({ goods_list: null });
});
