import { existsSync } from 'node:fs';
import { expect, it } from 'vitest';
import { R } from './R';

it('names only pictures that exist', () => {
  const paths = Object.values(R);
  expect(paths).toHaveLength(186);
  expect(paths.filter((path) => !existsSync(`public/${path}`))).toEqual([]);
});
