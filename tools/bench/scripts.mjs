import { readFileSync } from 'node:fs';
import { gzipSync } from 'node:zlib';

const data = /<script type="text\/plain" id="starts">(.*?)<\/script>/s;

/** Returns how much script (bytes, gzipped) each start of a built module loads. */
export async function scriptsOf(folder) {
  const html = readFileSync(`${folder}/index.html`, 'utf8');
  // The list of starts in the page isn't script, but it contains the file name of each start.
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
