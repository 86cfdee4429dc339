import { expect, test } from 'vitest';
import { isOlder } from './isOlder';

test('versions are compared number by number', () => {
  const pairs = [
    ['1.2.3', '1.2.4'],
    ['1.10.0', '2.0.0'],
    ['1.9.0', '1.10'],
    ['1.2.3.9', '1.2.4.1'],
  ] as const;
  for (const [older, newer] of pairs)
    expect([isOlder(older, newer), isOlder(newer, older)]).toEqual([true, false]);
  const unequalled = [
    ['1.2.0', '1.2'],
    ['1.2.3.4', '1.2.3'],
    ['1.2.3', '2'],
    ['1.2.3', '1.3.x'],
    [undefined, '1.2.3'],
    ['1.2.3', undefined],
  ];
  for (const [one, other] of unequalled) expect(isOlder(one, other)).toBe(false);
});
