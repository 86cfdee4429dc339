import { expect, test } from 'vitest';
import { UsNumberTextInputFormatter } from './UsNumberTextInputFormatter';

// `|` marks the caret.
const edit = (marked: string) => ({ text: marked.replace('|', ''), caret: marked.indexOf('|') });

test.each([
  ['12|', '|', '|'],
  ['|', '.|', '0.|'],
  ['12.34|', '12.345|', '12.34|'],
  ['12.34|', '12.3|34', '12.3|3'],
  ['|', '1.2345|', '1.23|'],
  ['00|', '007|', '007|'],
  ['1.2|', '1.2.|', '1.2|'],
  ['1|2', '1x|2', '1|2'],
  ['|', '-5|', '|'],
  ['1|', '1e|', '1|'],
  ['|', 'Infinity|', '|'],
])('changing %s to %s gives %s', (before, after, taken) => {
  expect(UsNumberTextInputFormatter(edit(before), edit(after))).toEqual(edit(taken));
});
