import { type Plugin, runnerImport } from 'vite';
import type * as Frames from './firstFrames';

interface Chunk {
  type: 'chunk';
  fileName: string;
  facadeModuleId: string | null;
  imports: string[];
}

/** What is known of each start. Pages share most of their files and tags, and name their places in the lists. */
interface Starts {
  files: string[];
  tags: string[];
  /** By route: the page's files, and by language how it stands before its data comes. */
  pages: Record<string, { code: number[]; frame: Record<string, number[]>; seeThrough?: boolean }>;
  texts: Record<string, number[]>;
}

/**
 * Runs in the page as soon as that has a body, before the module: shows the page that the host asks for as it
 * stands before its data comes, and fetches its code and texts beside the module's own. The module removes that
 * drawing when it draws the page itself. Without a host there is nothing that could be known so early.
 */
function startFirstPage({ files, tags, pages, texts }: Starts) {
  try {
    const { route, locale, skin_mode, native } = JSON.parse(window.zelvoHost!.launchText!);
    const language = (locale?.languageCode ?? navigator.language).startsWith('zh') ? 'zh_CN' : 'en';
    const { code, frame, seeThrough } = pages[Object.hasOwn(pages, route) ? route : '']!;
    const drawing = frame[language]!.map((place) => tags[place]);
    const links = [...code, ...texts[language]!].map(
      (place) => `<link rel="modulepreload" href="${files[place]}">`,
    );
    document.documentElement.dataset.look = skin_mode === 'night' ? 'night' : 'day';
    document.documentElement.style.setProperty('--status-bar', `${Number(native?.status_bar_height) || 0}px`);
    if (seeThrough) document.documentElement.dataset.seeThrough = '';
    const element = document.querySelector('#first-frame')!;
    element.innerHTML = drawing.join('');
    // Whatever the line does, the arrow of that drawing leads back to the app.
    addEventListener('click', ({ clientX: x, clientY: y }) => {
      const arrow = element.querySelector('[aria-label="返回"]')?.getBoundingClientRect();
      if (arrow && x < arrow.right && y > arrow.top && y < arrow.bottom)
        window.zelvoHost!.call('zelvo_channels/flutter/platform', 'SystemNavigator.pop', null);
    });
    document.head.insertAdjacentHTML('beforeend', links.join(''));
  } catch {}
}

/** The place of `entry` in the list, which takes it up when it is new. */
function placeIn(list: string[], entry: string) {
  const place = list.indexOf(entry);
  return place < 0 ? list.push(entry) - 1 : place;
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
        const starts: Starts = { files: [], tags: [], pages: {}, texts: {} };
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
          return needed.map((name) => placeIn(starts.files, `./${name}`));
        };
        const { module } = await runnerImport<typeof Frames>('./tools/firstFrames.tsx', {
          configFile: false,
          resolve: { tsconfigPaths: true },
        });
        const cut = (frame: string) => frame.split(/(?<=>)/).map((tag) => placeIn(starts.tags, tag));
        for (const { route, page, frame, seeThrough } of module.firstPages)
          starts.pages[route] = {
            code: codeOf(page),
            frame: { zh_CN: cut(frame.zh_CN!), en: cut(frame.en!) },
            seeThrough,
          };
        starts.texts = { zh_CN: codeOf('zh_CN'), en: codeOf('en') };
        const given = JSON.stringify(starts).replaceAll('<', '\\x3c');
        return [{ tag: 'script', children: `(${startFirstPage})(${given})`, injectTo: 'body' }];
      },
    },
  };
}
