import { expect, test } from 'vitest';
import { allow, digitsOnly, maxLength } from './formatters';

// `|` marks the caret.
const edit = (marked: string) => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') });

test.each([
  ['removing letters also moves the caret', digitsOnly, '1a2b|3', '12|3'],
  ['a decimal point can be allowed', allow(/[0-9.]/), '1.x5|', '1.5|'],
  ['pasted text is truncated to fit the field', maxLength(4), '1abcd|23', '1a|23'],
  ['a full field accepts no more text, even in the middle', maxLength(3), '1x|23', '1|23'],
  ['an emoji is never cut in half', maxLength(2), 'a😀|', 'a|'],
])('%s', (_name, format, typed, taken) => {
  expect(format(edit('|'), edit(typed))).toEqual(edit(taken));
});
