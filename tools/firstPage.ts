import { type Plugin, runnerImport } from 'vite';
import type * as Frames from './firstFrames';

interface Chunk {
  type: 'chunk';
  fileName: string;
  facadeModuleId: string | null;
  imports: string[];
}

interface FirstPage {
  /** Its files, as places in the list of all of them. */
  code: number[];
  /** How it stands before its data comes, by language. */
  frame: Record<string, string>;
}

/**
 * Runs in the page as soon as that has a body, before the module: shows the page that the host asks for as it
 * stands before its data comes, and fetches its code and texts beside the module's own. The module removes that
 * drawing when it draws the page itself. Without a host there is nothing that could be known so early.
 */
function startFirstPage(files: string[], pages: Record<string, FirstPage>, texts: Record<string, number[]>) {
  try {
    const { route, locale, skin_mode } = JSON.parse(window.zelvoHost!.launchText!);
    const language = (locale?.languageCode ?? navigator.language).startsWith('zh') ? 'zh_CN' : 'en';
    const { code, frame } = pages[Object.hasOwn(pages, route) ? route : '']!;
    document.documentElement.dataset.look = skin_mode === 'night' ? 'night' : 'day';
    document.querySelector('#first-frame')!.innerHTML = frame[language]!;
    const links = [...code, ...texts[language]!].map(
      (file) => `<link rel="modulepreload" href="${files[file]}">`,
    );
    document.head.insertAdjacentHTML('beforeend', links.join(''));
  } catch {}
}

/** Makes a start quick: see `startFirstPage`. */
export function firstPage(): Plugin {
  return {
    name: 'first-page',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        // The browser then compiles all functions beside the main thread, not each when it is first called.
        for (const output of Object.values(bundle))
          if (output.type === 'chunk') output.code = `//# allFunctionsCalledOnLoad\n${output.code}`;
      },
    },
    transformIndexHtml: {
      order: 'post',
      async handler(html, { bundle, path }) {
        if (!bundle || path !== '/index.html') return html;
        const chunks = Object.values(bundle).filter((output) => output.type === 'chunk') as Chunk[];
        const files: string[] = [];
        const number = (file: string) => (files.includes(file) ? files.indexOf(file) : files.push(file) - 1);
        const withImports = (name: string, found = new Set<string>()): Set<string> => {
          if (found.has(name)) return found;
          found.add(name);
          for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? [])
            withImports(next, found);
          return found;
        };
        const codeOf = (module: string) => {
          const chunk = chunks.find(({ facadeModuleId }) =>
            facadeModuleId?.replace(/\.tsx?$/, '').endsWith(`/${module}`),
          );
          if (!chunk) throw new Error(`${module} has no chunk of its own`);
          const needed = [...withImports(chunk.fileName)].filter((name) => !html.includes(name));
          return needed.map((name) => number(`./${name}`));
        };
        const { module } = await runnerImport<typeof Frames>('./tools/firstFrames.tsx', {
          configFile: false,
          resolve: { tsconfigPaths: true },
        });
        const pages = module.firstPages.map(({ route, page, frame }) => [
          route,
          { code: codeOf(page), frame },
        ]);
        const texts = { zh_CN: codeOf('zh_CN'), en: codeOf('en') };
        const given = [files, Object.fromEntries(pages), texts]
          .map((value) => JSON.stringify(value).replaceAll('<', '\\x3c'))
          .join();
        return [{ tag: 'script', children: `(${startFirstPage})(${given})`, injectTo: 'body' }];
      },
    },
  };
}
