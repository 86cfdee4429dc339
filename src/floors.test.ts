import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import { expect, test } from 'vitest';

const rooms = ['mall', 'member', 'locallife', 'barter'];
const ground = ['toolkit', 'host', 'platform'];

/**
 * The folders from which each folder in `src` may import. Rooms don't import from each other: they open each other's
 * pages through `pages.ts`.
 */
const floors: Record<string, string[]> = {
  toolkit: [],
  host: [],
  platform: ['host', 'toolkit'],
  models: [],
  core: [...ground, 'models'],
  texts: ['core'],
  kit: [...ground, 'models', 'core', 'texts'],
  api: [...ground, 'models', 'core', 'texts'],
  common: [...ground, 'models', 'core', 'texts', 'kit', 'api', 'pages'],
  ...Object.fromEntries(
    ['app', ...rooms].map((folder) => [
      folder,
      [...ground, 'models', 'core', 'texts', 'kit', 'api', 'common', 'pages'],
    ]),
  ),
};

function sources(folder: string): string[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .map((file) => join(folder, file));
}

const staticImport = /^(?:import|export) (?:[^'"]*? from )?['"]([^'"]+)['"]/gm;

interface Import {
  file: string;
  floor: string;
  /** Path of the imported file, without `src/` and the extension. */
  name: string;
}

const imports: Import[] = sources('src').flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(staticImport)]
    .map(([, name = '']) =>
      name.startsWith('.') ? normalize(join(dirname(file), name)).replace('src/', '@/') : name,
    )
    .filter((name) => name.startsWith('@/'))
    .map((name) => ({ file, floor: file.split('/')[1]!, name: name.slice(2) })),
);

test('code imports only from lower floors', () => {
  const wrong = imports.filter(({ floor, name }) => {
    // Files directly in `src`, such as `pages.ts`, have no entry in `floors` and may import anything.
    const allowed = floors[floor];
    return (
      allowed && !name.startsWith(`${floor}/`) && !allowed.some((one) => `${name}/`.startsWith(`${one}/`))
    );
  });
  expect(wrong.map(({ file, name }) => `${file} imports ${name}`)).toEqual([]);
});

test('code that only one room uses is in that room', () => {
  const users = new Map<string, Set<string>>();
  for (const { name, floor } of imports)
    if (/^(api|common|core\/events|models)\//.test(name))
      users.set(name, (users.get(name) ?? new Set()).add(floor));
  const misplaced = [...users].filter(([, floors]) => floors.size === 1 && rooms.includes([...floors][0]!));
  expect(misplaced.map(([name, floors]) => `${name} belongs to ${[...floors]}`)).toEqual([]);
});
