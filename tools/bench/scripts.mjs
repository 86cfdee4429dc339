import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

const data = /<script type="text\/plain" id="starts">(.*?)<\/script>/s;

/** How much script the starts of a built module need, gzipped. */
export async function scriptsOf(folder) {
  const html = readFileSync(`${folder}/index.html`, 'utf8');
  // What the page knows of the single starts is no script, but tells their files.
  const page = html.replace(data, '');
  const [[pairs], ...pages] = data
    .exec(html)[1]
    .split('\n')
    .map((line) => JSON.parse(line));
  const { runnerImport } = await import('vite');
  const { module: squeezing } = await runnerImport('./tools/squeeze.ts', { configFile: false });
  const read = squeezing.unsqueeze(pairs);
  const module = [...page.matchAll(/(?:src|href)="([^"]+\.js)"/g)].map(([, name]) => name);

  const sizeOf = (names) =>
    [page, ...names.map((name) => readFileSync(`${folder}/${name}`))].reduce(
      (sum, script) => sum + gzipSync(script).length,
      0,
    );
  const starts = pages.map(([route, code]) => ({
    route: route || 'no such page',
    size: sizeOf([...module, read(code)]),
  }));
  return { sizeOf, starts: starts.sort((a, b) => b.size - a.size) };
}
