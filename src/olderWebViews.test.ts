import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test('older web views can read every file', () => {
  const sources = readdirSync('src', { recursive: true, encoding: 'utf8' }).filter((file) =>
    /(?<!\.test)\.tsx?$/.test(file),
  );
  // With one block like `static { … }` or one lookbehind, iOS before 16.4 takes nothing of a file.
  const unread = sources.filter((file) => /\bstatic \{|\(\?<[=!]/.test(readFileSync(`src/${file}`, 'utf8')));
  expect(unread).toEqual([]);
});
