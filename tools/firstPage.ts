import type { Plugin } from 'vite';
import { routeTable } from '../src/app/routeTable.ts';

interface Chunk {
  type: 'chunk';
  fileName: string;
  facadeModuleId: string | null;
  imports: string[];
}

/** Runs in the page before anything else. Without a host there is nothing that could be fetched early. */
function fetchFirstPage(files: string[], starts: Record<string, number[]>) {
  try {
    const { route, locale } = JSON.parse(window.zelvoHost!.launchText!);
    const language = locale?.languageCode ?? navigator.language;
    for (const start of [starts[route] ?? starts[''], starts[language.startsWith('zh') ? 'zh_CN' : 'en']]) {
      const [page, ...shared] = start!.map((file) => files[file]!);
      for (const href of shared)
        document.head.append(Object.assign(document.createElement('link'), { rel: 'modulepreload', href }));
      import(/* @vite-ignore */ page!);
    }
  } catch {}
}

/** Fetches the code of the page that the host asks for, and its texts, while the module itself still loads. */
export function firstPage(): Plugin {
  return {
    name: 'first-page',
    apply: 'build',
    transformIndexHtml: {
      order: 'post',
      handler(html, { bundle, path }) {
        if (!bundle || path !== '/index.html') return html;
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk') as Chunk[];
        const chunkOf = (file: string) =>
          chunks.find(({ facadeModuleId }) => facadeModuleId?.replace(/\.tsx?$/, '').endsWith(`/${file}`));
        const files: string[] = [];
        const number = (file: string) => (files.includes(file) ? files.indexOf(file) : files.push(file) - 1);
        const withImports = (name: string, found = new Set<string>()): Set<string> => {
          if (found.has(name)) return found;
          found.add(name);
          for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? [])
            withImports(next, found);
          return found;
        };
        const start = (file: string) => {
          const chunk = chunkOf(file);
          if (!chunk) throw new Error(`${file} has no chunk of its own`);
          return [...withImports(chunk.fileName)].filter((name) => !html.includes(name)).map(number);
        };
        const starts = Object.fromEntries([
          ...Object.entries(routeTable).map(([route, { page }]) => [route, start(page)]),
          ...['zh_CN', 'en'].map((language) => [language, start(language)]),
          ['', start('UnKnowRoutePage')],
        ]);
        const code = `(${fetchFirstPage})(${JSON.stringify(files.map((file) => `./${file}`))},${JSON.stringify(starts)})`;
        return [{ tag: 'script', children: code, injectTo: 'head-prepend' }];
      },
    },
  };
}
