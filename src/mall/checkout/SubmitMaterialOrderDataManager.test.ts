import { expect, test } from 'vitest';
import { SubmitMaterialOrderDataManager } from './SubmitMaterialOrderDataManager';
import { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

const store = (ru_id: number, ...fees: unknown[]) => ({
  shop_list: [{ goods_id: 100 + ru_id, goods_number: 2, shop_name: `店铺${ru_id}` }],
  shop_info: fees.map((shipping_fee, index) => ({ shipping_id: index + 1, shipping_fee, ru_id })),
});

const preview = (list: object[], total = '100.00', user_money = '0') =>
  SubmitMaterialOrderModel.fromJson({ cart_goods_list: { list, order_total: total }, user_money });

test.each([
  { goods: '100.00', fees: [10], balance: '30.00', total: 110, toPay: '80.00' },
  { goods: '20.00', fees: [0], balance: '50.00', total: 20, toPay: '0.00' },
  { goods: '59.90', fees: ['5.10', 8.2], balance: undefined, total: 73.2, toPay: '73.20' },
])(
  '$toPay is left to pay for products at $goods, shipping at $fees and a balance of $balance',
  ({ goods, fees, balance, total, toPay }) => {
    const stores = fees.map((fee, index) => store(index, fee));
    const order = new SubmitMaterialOrderDataManager(preview(stores, goods, balance), 0);
    expect(order).toMatchObject({ total, amountToPay: toPay });
  },
);

test('a store without shipping is left out of the order', () => {
  const order = new SubmitMaterialOrderDataManager(preview([store(1, 5), store(2), store(3, 8)]), 1);
  expect(order.noShippingShopNames).toEqual(['店铺2']);
  expect(JSON.stringify(order.toJson())).toBe(
    '{"shipping":[{"ru_id":1,"shipping_id":1},{"ru_id":3,"shipping_id":1}],' +
      '"postdata":{"inv_payee":"0","inv_content":"0"},"uc_id":"0","creattype":"1","id":"101","num":"2","password":""}',
  );
});

test('a new preview keeps the chosen shipping method if the store still offers it', () => {
  const order = new SubmitMaterialOrderDataManager(preview([store(1, 0, 12), store(2, 0, 20)]), 0);
  order.shipping = order.preview.stores.map(({ shop_info }) => shop_info![1]!);
  order.update(preview([store(1, 3, 15), store(2, 4)]));
  expect(order.shipping.map(({ shipping_id }) => shipping_id)).toEqual([2, 1]);
  expect(order.totalShippingFee).toBe(19);
});
