import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const sourcesWith = (text: RegExp) =>
  readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /(?<!\.test)\.tsx?$/.test(file) && text.test(readFileSync(`src/${file}`, 'utf8')),
  );

test('older web views can read every file', () => {
  // With one block like `static { … }` or one lookbehind, iOS before 16.4 takes nothing of a file.
  expect(sourcesWith(/\bstatic \{|\(\?<[=!]/)).toEqual([]);
});

test('older web views know every colour of the night', () => {
  const names = Array.from(
    readFileSync('src/theme.css', 'utf8').matchAll(/--color-(\w+):/g),
    (match) => match[1],
  );
  // They can't mix colours, and get what the build makes of those of the day.
  expect(sourcesWith(new RegExp(`-(${names.join('|')})/|color-mix`))).toEqual([]);
});
