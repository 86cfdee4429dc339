import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const sourcesWith = (text: RegExp) =>
  readdirSync('src', { recursive: true, encoding: 'utf8' }).filter(
    (file) => /(?<!\.test)\.tsx?$/.test(file) && text.test(readFileSync(`src/${file}`, 'utf8')),
  );

test('older web views can parse every file', () => {
  // iOS before 16.4 rejects a whole file if it contains a static block or a regular expression with a lookbehind.
  expect(sourcesWith(/\bstatic \{|\(\?<[=!]/)).toEqual([]);
});

test('no theme colour is used with an opacity', () => {
  const names = Array.from(
    readFileSync('src/theme.css', 'utf8').matchAll(/--color-(\w+):/g),
    (match) => match[1],
  );
  // Older web views can't add an opacity to a colour variable. The build calculates the result for them, but only with
  // the colours of the day theme.
  expect(sourcesWith(new RegExp(`-(${names.join('|')})/|color-mix`))).toEqual([]);
});
