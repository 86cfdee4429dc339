import { existsSync } from 'node:fs';
import { expect, it } from 'vitest';
import { R } from './R';

it('contains only paths of existing pictures', () => {
  const paths = Object.values(R);
  expect(paths).toHaveLength(186);
  expect(paths.filter((path) => !existsSync(`public/${path}`))).toEqual([]);
});
