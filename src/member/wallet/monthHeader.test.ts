import { expect, test } from 'vitest';
import { monthHeader } from './monthHeader';

test('only the first record of a month has a heading', () => {
  const times = ['2026-12-30', '2026-12-01', '2026-04-08', '2025-04-08', '2025-12-24', '2025-12-02', ''];
  const records = times.map((add_time) => ({ add_time }));
  const headers = records.map((record, index) =>
    monthHeader(record, records[index - 1], new Date(2026, 11, 31)),
  );
  expect(headers).toEqual(['本月', undefined, '04月', '04月', '12月', undefined, undefined]);
});
