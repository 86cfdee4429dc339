import { expect, test } from 'vitest';
import { ZelvoDateTimeCaculateUtil as Calculate } from './ZelvoDateTimeCaculateUtil';
import { ZelvoDateTimeFormatUtil as Format } from './ZelvoDateTimeFormatUtil';

const date = new Date(2021, 2, 7, 9, 5, 2);

test('dates are formatted as text', () => {
  expect(Format.formattedTime(date)).toBe('2021-03-07 09:05:02');
  expect(Format.formattedTime(date, 'yyyyMMddHHmm')).toBe('2021-03-07 09:05');
  expect(Format.formattedTime(date, 'yyyyMMdd')).toBe('2021-03-07');
  expect(Format.formattedTime(date, 'yyyyMM')).toBe('2021-03');
  expect(Format.zvFormatDate(date)).toBe('2021-03-07');
  expect(Format.zvFormatDate(date, ['mm', '月', 'dd', '日 ', 'HH', ':', 'nn'])).toBe('03月07日 09:05');
});

test('text is parsed as a date', () => {
  expect(Format.zvParseDate('2021-03-07')).toEqual(new Date(2021, 2, 7));
  expect(Format.zvParseDate('2021/03/07', true)).toEqual(new Date(2021, 2, 7, 23, 59, 59));
  expect(Format.zvParseDate('2021/03/07 09:05:02', true)).toEqual(date);
  expect(() => Format.zvParseDate('soon')).toThrow('soon');
});

test.each([
  [0, '00:00', `00'00"`],
  [65_900, '01:05', `01'05"`],
  [3_600_000, '60:00', `60'00"`],
  [3_725_000, '1:02:05', `1'02'05"`],
])('a video time of %d ms is shown as %s', (ms, shown, length) => {
  expect(Format.zvFormatVideoTime(ms)).toBe(shown);
  expect(Format.zvFormatVideoTimeStyle2(ms)).toBe(length);
});

test.each([
  [new Date(2024, 1, 29), '2024-02-01', '2024-02-29'],
  [new Date(2100, 1, 3), '2100-02-01', '2100-02-28'],
  [new Date(2021, 11, 31), '2021-12-01', '2021-12-31'],
])('the month of %s lasts from %s to %s', (month, first, last) => {
  expect(Calculate.changeMonthDateToStartAndEnd(month)).toEqual([first, last]);
  expect(Calculate.judgeIsMonth(Format.zvParseDate(first), Format.zvParseDate(last, true))).toBe(true);
  expect(Calculate.judgeIsMonth(Format.zvParseDate(last), Format.zvParseDate(last))).toBe(false);
});

test('judgeTwoTime2 tells which of two times comes first', () => {
  const later = new Date(date.getTime() + 1);
  expect(Calculate.judgeTwoTime2(date, later)).toBe(1);
  expect(Calculate.judgeTwoTime2(date, new Date(date))).toBe(0);
  expect(Calculate.judgeTwoTime2(later, date)).toBe(-1);
  expect(Calculate.judgeTwoTime2(date)).toBe(-2);
});
