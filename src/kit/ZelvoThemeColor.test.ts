import { readFileSync } from 'node:fs';
import { afterEach, expect, test } from 'vitest';
import { AppStatusHolder } from '@/core/AppStatusHolder';
import { ZelvoThemeColor } from './ZelvoThemeColor';

afterEach(() => {
  AppStatusHolder.gCurrentThemeIndex = 0;
});

test('the colour names in the code and in theme.css are the same', () => {
  const names = (file: string, name: RegExp) =>
    new Set(Array.from(readFileSync(file, 'utf8').matchAll(name), (match) => match[1]));
  const named = names('src/kit/ZelvoThemeColor.ts', /\| '(\w+)'/g);
  expect(named.size).toBe(76);
  expect(named).toEqual(names('src/theme.css', /--color-([A-Z]\w+): /g));
});

test('a colour that is missing from the night theme is undefined in that theme', () => {
  expect(ZelvoThemeColor.of('TextGreenColor')).toBe('var(--color-TextGreenColor)');
  AppStatusHolder.gCurrentThemeIndex = 1;
  expect(ZelvoThemeColor.of('TextGreenColor')).toBeUndefined();
  expect(ZelvoThemeColor.of('ThemeColor')).toBe('var(--color-ThemeColor)');
});
