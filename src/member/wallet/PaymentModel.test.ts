import { expect, test } from 'vitest';
import { parseJson } from '@/models/json';
import { PaymentModel } from './PaymentModel';

test('the id of a payment method is 0 unless it is a whole number', async () => {
  const id = async (json: string) => PaymentModel.fromJson(await parseJson(json)).pay_id;
  const values = ['4', '"4"', '4.0', 'true', 'null'];
  expect(await Promise.all(values.map((value) => id(`{"pay_id":${value}}`)))).toEqual([4, 4, 0, 0, 0]);
});
