import { expect, test } from 'vitest';
import { GiftcardOrderListModel } from './GiftcardOrderListModel';

test('a list in place of the ordered product is ignored', () => {
  expect(GiftcardOrderListModel.fromJson({ goods_list: [{}] }).toJson()).toMatchObject({ goods_list: null });
});
