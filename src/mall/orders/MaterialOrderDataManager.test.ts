import { expect, test } from 'vitest';
import { MaterialOrderDataManager } from './MaterialOrderDataManager';
import { MaterialOrderModel } from './MaterialOrderModel';

test.each([
  [{ pay_status: '未付款', shipping_status: '已发货', order_status: '退货' }, 'awaitPay', '待支付'],
  [{ shipping_status: '已发货', order_status: '退货' }, 'shipped', '待收货'],
  [{ shipping_status: '已收货', order_status: '退货', pay_status: '已退款' }, 'returnGoods', '已退货'],
  [{ shipping_status: '已收货', order_status: '退货', is_comment: '未点评' }, 'returnGoods', '申请退货'],
  [{ shipping_status: '已收货', is_comment: '未点评' }, 'unevaluate', '待点评'],
  [{ shipping_status: '已收货', order_status: '仅退款' }, 'finished', '已完成'],
  [{ order_status: '退货' }, 'returnGoods', '申请退款'],
  [{ order_status: '仅退款' }, 'returnGoods', '已退款'],
  [{}, 'awaitShip', '待发货'],
])('an order with %o has the status %s', (order, type, text) => {
  const { orderStatusType, orderStatusText } = new MaterialOrderDataManager(
    MaterialOrderModel.fromJson(order),
  );
  expect([orderStatusType, orderStatusText]).toEqual([type, text]);
});

test('a missing "extension_id" becomes the text "null"', () => {
  const { sec_id, extension_id } = MaterialOrderModel.fromJson({ sec_id: 12 });
  expect([sec_id, extension_id]).toEqual(['12', 'null']);
  expect(() => MaterialOrderModel.fromJson({ order_id: '12' })).toThrow('order_id');
});
