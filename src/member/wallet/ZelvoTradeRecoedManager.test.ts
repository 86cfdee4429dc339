import { expect, test } from 'vitest';
import { GlobalParams } from '@/core/GlobalParams';
import { UserAccountTradeRecordModel } from './UserAccountTradeRecordModel';
import { UserAccountTradeRecordTotalModel } from './UserAccountTradeRecordTotalModel';
import { ZelvoTradeRecoedManager } from './ZelvoTradeRecoedManager';

const movements = (...months: string[]) =>
  months.map((month) => UserAccountTradeRecordModel.fromJson({ month }));
const totals = (...months: string[]) =>
  months.map((month, index) => UserAccountTradeRecordTotalModel.fromJson({ month, total_income: index + 1 }));

function merge(trades: string[], sums: string[]) {
  const manager = new ZelvoTradeRecoedManager();
  manager.init(movements(...trades), totals(...sums));
  const headers = manager.localList.map((row) => (row.isHeader ? (row.totalModel?.total_income ?? '?') : ''));
  return { headers, isSync: manager.checkDataIsSync() };
}

test.each([
  // Each month gets its own totals. Totals of months without transactions are ignored.
  [['05', '05', '04'], ['06', '05', '04'], [2, '', 3], true],
  // Some totals may still be loading.
  [['05', '04'], ['05'], [1, '?'], false],
  [['05'], [], ['?'], false],
  // Totals without a month ('') cover a range of days. They are shown above the first transaction.
  [['05', '04'], [''], [1, '?'], true],
  [[], ['05'], [], true],
])('transactions in the months %j are combined with the totals of %j', (trades, sums, headers, isSync) => {
  expect(merge(trades, sums)).toEqual({ headers, isSync });
});

test('the account statement is empty after another user has signed in', () => {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'one' });
  ZelvoTradeRecoedManager.shared.init(movements('05'), []);
  expect(ZelvoTradeRecoedManager.shared.localList).toHaveLength(1);
  GlobalParams.current.initParams({ token: 'other' });
  expect(ZelvoTradeRecoedManager.shared.localList).toEqual([]);
});
