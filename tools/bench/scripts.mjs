import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

const data = /<script type="application\/json" id="(.*?)">(.*?)<\/script>/gs;

/** How much script the starts of a built module need, gzipped. */
export function scriptsOf(folder) {
  const html = readFileSync(`${folder}/index.html`, 'utf8');
  // What the page knows of the single starts is no script, but tells their files.
  const page = html.replaceAll(data, '');
  const known = new Map([...html.matchAll(data)].map(([, id, json]) => [id, JSON.parse(json)]));
  const module = [...page.matchAll(/(?:src|href)="([^"]+\.js)"/g)].map(([, name]) => name);
  const { texts } = known.get('starts');
  known.delete('starts');

  const sizeOf = (names) =>
    [page, ...names.map((name) => readFileSync(`${folder}/${name}`))].reduce(
      (sum, script) => sum + gzipSync(script).length,
      0,
    );
  const starts = [...known].map(([id, { code }]) => ({
    route: id.replace('start-', '') || 'no such page',
    size: sizeOf([...module, ...texts.zh_CN, ...code]),
  }));
  return { sizeOf, starts: starts.sort((a, b) => b.size - a.size) };
}
