import { expect, test } from 'vitest';
import { squeeze, unsqueeze } from './squeeze';

test('squeezed texts are shorter and can be restored', () => {
  const rows = ['<li class="flex p-2">保温杯</li>', '<li class="flex p-2">蜂蜜</li>', ''];
  const before = [rows.join('').repeat(3), ...rows];
  const { pairs, texts } = squeeze(before);
  expect(texts.map(unsqueeze(pairs))).toEqual(before);
  expect(pairs.length + texts.join('').length).toBeLessThan(before.join('').length / 2);
  expect(() => squeeze(['Žluťoučký'])).toThrow();
});
