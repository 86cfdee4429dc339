import { expect, test } from 'vitest';
import { AfterSaleApplyModel, type AfterSaleType } from './afterSaleModels';
import { applicationAction } from './applicationAction';

test.each<[AfterSaleType, object, string | undefined, string | undefined]>([
  ['refund', {}, '撤销申请', 'withdraw'],
  ['refund', { return_status: 6 }, '再次申请', 'applyAgain'],
  ['refund', { return_status: 6, agree_apply: 1 }, undefined, undefined],
  ['returnGoods', { return_status: 6 }, '撤销申请', 'withdraw'],
  ['returnGoods', { agree_apply: 2, is_invoice_no: 0 }, '已寄出', 'enterShipment'],
  ['returnGoods', { agree_apply: 1, is_invoice_no: 1 }, '查看物流', 'showShipment'],
  ['returnGoods', { agree_apply: 1, refound_status: 6 }, '已寄出', 'applyAgain'],
])('for a %s application with %o, the button is "%s"', (type, application, text, does) => {
  const action = applicationAction(type, AfterSaleApplyModel.fromJson(application));
  expect([action?.text, action?.does]).toEqual([text, does]);
});
