import { expect, test } from 'vitest';
import { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import { informationRows, priceRows } from './orderDetailRows';

const order = MaterialOrderDetailModel.fromJson({
  goods_amount_formated: '￥80.00',
  shipping_fee_formated: '暂无',
  goods_total_amount: 80.5,
  surplus: '30.00',
  total_amount_formated: '￥80.50',
  order_sn: '2024',
  pay_time: 0,
  invoice_no: '',
});
const titles = (rows: { title: string; value?: string }[]) => rows.map(({ title, value }) => title + value);

test('an unpaid order shows the amount due instead of the amounts paid', () => {
  expect(titles(priceRows(order, 'awaitPay'))).toEqual(['商品金额￥80.00', '合计金额￥80.5']);
  expect(titles(priceRows(order, 'shipped'))).toEqual([
    '商品金额￥80.00',
    '消费金支付¥30.00',
    '实付金额￥80.50',
  ]);
  expect(titles(informationRows(order))).toEqual(['订单编号：2024']);
});
