import { expect, test } from 'vitest';
import { jsonText, parseJson } from './json';
import { ZelvoModelDataParseUtil as read } from './ZelvoModelDataParseUtil';

// Each row: a JSON value, and this value converted to text, a whole number, a decimal number and a boolean.
const cases: [string, string, number | bigint, number, boolean][] = [
  ['null', '', 0, 0, false],
  ['"null"', '', 0, 0, false],
  ['"NULL"', 'NULL', 0, 0, false],
  ['" 42 "', ' 42 ', 42, 42, false],
  ['"+7"', '+7', 7, 7, false],
  ['"-0x1F"', '-0x1F', -31, 0, false],
  ['"4.0"', '4.0', 0, 4, false],
  ['"12.50"', '12.50', 0, 12.5, false],
  ['".5e1"', '.5e1', 0, 5, false],
  ['"1,200"', '1,200', 0, 0, false],
  ['"12a"', '12a', 0, 0, false],
  ['""', '', 0, 0, false],
  ['"1"', '1', 1, 1, true],
  ['"yes"', 'yes', 0, 0, true],
  ['"True"', 'True', 0, 0, false],
  ['1', '1', 1, 1, true],
  ['2', '2', 2, 2, false],
  ['1.0', '1.0', 1, 1, false],
  ['-4.9', '-4.9', -4, -4.9, false],
  ['1e21', '1e+21', 1e21, 1e21, false],
  ['true', 'true', 1, 0, true],
  ['[1]', '[1]', 0, 0, false],
  ['{"a":1.0}', '{"a":1.0}', 0, 0, false],
  ['9007199254740993', '9007199254740993', 9007199254740993n, 9007199254740992, false],
  ['"9223372036854775807"', '9223372036854775807', 9223372036854775807n, 2 ** 63, false],
  ['"9223372036854775808"', '9223372036854775808', 0, 2 ** 63, false],
];

test.each(cases)('%s', async (json, text, whole, real, truth) => {
  const value = await parseJson(json);
  expect(read.parseString(value)).toBe(text);
  expect(read.parseId(value)).toBe(whole);
  expect(read.parseInt(value)).toBe(Number(whole));
  expect(read.parseDouble(value)).toBe(real);
  expect(read.parseBool(value)).toBe(truth);
});

test('JSON stays the same when it is parsed and written again', async () => {
  for (const json of [
    '{"id":12345678901234567890,"price":10.0,"text":"a: 10.0","list":[1,-2.5,null]}',
    '"中"',
  ])
    expect(jsonText(await parseJson(json))).toBe(json);
  expect(await parseJson('{"a":1.0,"a":2,"__proto__":{"b":1}}')).toHaveProperty('a', 2);
  await expect(parseJson('<html>')).rejects.toThrow();
});
