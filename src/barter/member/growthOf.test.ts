import { expect, test } from 'vitest';
import { Level } from '../models/vipModels';
import { growthOf } from './growthOf';

const isMember = '您已经是澄岚消费通VIP会员';

test.each([
  ['150.5', '200', 7, 0.7525, '您还需要消费49.50即可成为VIP'],
  ['150.5', '200', 8, 1, '您还需要消费49.50即可成为VIP'],
  ['200', '200', 7, 1, isMember],
  [undefined, '200', 7, 0, '您还需要消费200.00即可成为VIP'],
  ['0', '0', 7, 1, isMember],
])('spending %s of %s at rank %d gives a progress of %s', (userMoney, min_price, rank_id, share, advice) => {
  expect(growthOf(new Level({ min_price, rank_id }), userMoney)).toMatchObject({ share, advice });
});
