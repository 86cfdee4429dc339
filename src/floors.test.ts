import { readdirSync, readFileSync } from 'node:fs';
import { dirname, join, normalize } from 'node:path';
import { expect, test } from 'vitest';

const rooms = ['mall', 'member', 'locallife', 'barter'];
const ground = ['toolkit', 'host', 'platform'];

/** What each folder of `src` may import besides itself. A room reaches another one through `pages.ts`. */
const floors: Record<string, string[]> = {
  toolkit: [],
  host: [],
  platform: ['host', 'toolkit'],
  models: [],
  core: [...ground, 'models'],
  texts: ['core'],
  kit: [...ground, 'models', 'core', 'texts'],
  api: [...ground, 'models', 'core', 'texts'],
  common: [...ground, 'models', 'core', 'texts', 'kit', 'api', 'app/ZelvoBaseApp', 'pages'],
  app: [...ground, 'models', 'core', 'texts', 'kit', 'api', 'pages'],
  ...Object.fromEntries(
    rooms.map((room) => [
      room,
      [...ground, 'models', 'core', 'texts', 'kit', 'api', 'common', 'app/ZelvoBaseApp', 'pages'],
    ]),
  ),
};

function sources(folder: string): string[] {
  return readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => /\.tsx?$/.test(file) && !/\.test\.tsx?$/.test(file))
    .map((file) => join(folder, file));
}

const staticImport = /^(?:import|export) (?:[^'"]*? from )?['"]([^'"]+)['"]/gm;

test('imports point down', () => {
  const wrong = sources('src').flatMap((file) => {
    const [, floor = ''] = file.split('/');
    const allowed = floors[floor];
    if (!allowed) return []; // main.tsx and pages.ts stand above all floors
    return [...readFileSync(file, 'utf8').matchAll(staticImport)]
      .map(([, name = '']) =>
        name.startsWith('.') ? normalize(join(dirname(file), name)).replace('src/', '@/') : name,
      )
      .filter((name) => name.startsWith('@/'))
      .map((name) => name.slice(2))
      .filter(
        (name) => !name.startsWith(`${floor}/`) && !allowed.some((one) => `${name}/`.startsWith(`${one}/`)),
      )
      .map((name) => `${file} imports ${name}`);
  });
  expect(wrong).toEqual([]);
});
