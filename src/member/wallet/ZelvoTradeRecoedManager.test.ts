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
  // Each month has its own sums, whatever the order in which they come.
  [['05', '05', '04'], ['06', '05', '04'], [2, '', 3], true],
  // They may still be on their way.
  [['05', '04'], ['05'], [1, '?'], false],
  [['05'], [], ['?'], false],
  // Those of a span of days stand above all of it.
  [['05', '04'], [''], [1, '?'], true],
  [[], ['05'], [], true],
])('movements of %j with sums of %j', (trades, sums, headers, isSync) => {
  expect(merge(trades, sums)).toEqual({ headers, isSync });
});

test('nobody finds the statement of another user', () => {
  GlobalParams.current = new GlobalParams();
  GlobalParams.current.initParams({ token: 'one' });
  ZelvoTradeRecoedManager.shared.init(movements('05'), []);
  expect(ZelvoTradeRecoedManager.shared.localList).toHaveLength(1);
  GlobalParams.current.initParams({ token: 'other' });
  expect(ZelvoTradeRecoedManager.shared.localList).toEqual([]);
});
