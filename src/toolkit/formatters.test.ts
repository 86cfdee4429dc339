import { expect, test } from 'vitest';
import { allow, digitsOnly, maxLength } from './formatters';

// The caret stands where | is.
const edit = (marked: string) => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') });

test.each([
  ['letters go, and the caret with them', digitsOnly, '1a2b|3', '12|3'],
  ['a mark is allowed', allow(/[0-9.]/), '1.x5|', '1.5|'],
  ['a paste is cut to the room that there is', maxLength(4), '1abcd|23', '1a|23'],
  ['a full field takes nothing in its middle', maxLength(3), '1x|23', '1|23'],
  ['no half of a character stays', maxLength(2), 'a😀|', 'a|'],
])('%s', (_name, format, typed, taken) => {
  expect(format(edit('|'), edit(typed))).toEqual(edit(taken));
});
