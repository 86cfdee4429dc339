import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { type Period, PeriodChoice } from './PeriodChoice';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 4, 17, 15) }));
afterEach(() => void vi.useRealTimers());

const thisMonth = ['2026-05-01', '2026-05-31'];

test.each<[Period, Period]>([
  [[], thisMonth as Period],
  [
    ['2024-02-01', '2024-02-29'],
    ['2024-02-01', '2024-02-29'],
  ],
  [
    ['2024-03-05', '2024-03-20'],
    ['2024-03-05', '2024-03-20'],
  ],
  [
    ['2024-03-20', '2024-03-05'],
    ['2024-03-20', '2024-03-20'],
  ],
  [['2024-03-05', undefined], thisMonth as Period],
])('the period %j becomes %j if the shopper changes nothing', (given, confirmed) => {
  expect(new PeriodChoice(given).period).toEqual(confirmed);
});

test('the period of a month ends on its last day', () => {
  const choice = new PeriodChoice();
  const ends = [new Date(2000, 1), new Date(2023, 1), new Date(2100, 1), new Date(2026, 10)].map((month) => {
    choice.chooseMonth(month);
    return choice.period[1];
  });
  expect(ends).toEqual(['2000-02-29', '2023-02-28', '2100-02-28', '2026-11-30']);
});

test('the first day never comes after the last day', () => {
  const choice = new PeriodChoice(['2026-03-05', '2026-03-20']);
  choice.chooseDay('start', new Date(2026, 2, 25));
  expect(choice.period).toEqual(['2026-03-25', '2026-03-25']);
  choice.chooseDay('end', new Date(2026, 2, 28));
  choice.clear();
  expect(choice.period).toEqual([]);
  choice.chooseDay('end', new Date(2026, 2, 29));
  expect(choice.period).toEqual([]);
  choice.chooseDay('start', new Date(2026, 2, 26));
  expect(choice.period).toEqual(['2026-03-26', '2026-03-29']);
});
