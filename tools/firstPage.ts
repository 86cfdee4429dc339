import { type Plugin, runnerImport } from 'vite';
import type * as Frames from './firstFrames';

interface Chunk {
  type: 'chunk';
  fileName: string;
  facadeModuleId: string | null;
  imports: string[];
}

/** What is known of each start. */
interface Starts {
  /** What the drawings consist of. A drawing is a text with a letter for each of its tags, from `firstLetter` on. */
  tags: string[];
  /** By route: the page's files, and by language how it stands before its data comes. */
  pages: Record<string, { code: string[]; frame: Record<string, string>; seeThrough?: boolean }>;
  texts: Record<string, string[]>;
}

const firstLetter = 0x100;

/**
 * Runs in the page as soon as that has a body, before the module: shows the page that the host asks for as it
 * stands before its data comes, and fetches its code and texts beside the module's own. The module removes that
 * drawing when it draws the page itself. Without a host there is nothing that could be known so early.
 */
function startFirstPage(firstLetter: number) {
  try {
    const { tags, pages, texts }: Starts = JSON.parse(document.querySelector('#starts')!.textContent);
    const { route, locale, skin_mode, native } = JSON.parse(window.zelvoHost!.launchText!);
    const language = (locale?.languageCode ?? navigator.language).startsWith('zh') ? 'zh_CN' : 'en';
    const { code, frame, seeThrough } = pages[Object.hasOwn(pages, route) ? route : '']!;
    const links = [...code, ...texts[language]!].map((file) => `<link rel="modulepreload" href="${file}">`);
    document.head.insertAdjacentHTML('beforeend', links.join(''));
    const drawing = [...frame[language]!].map((letter) => tags[letter.charCodeAt(0) - firstLetter]);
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
  } catch {}
}

/** Names the drawing's tags by letters; `tags` takes up the new ones. */
function spell(drawing: string, tags: string[]) {
  return drawing.replace(/[^>]*>|[^>]+$/g, (tag) => {
    if (!tags.includes(tag)) tags.push(tag);
    return String.fromCharCode(firstLetter + tags.indexOf(tag));
  });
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
        const starts: Starts = { tags: [], pages: {}, texts: {} };
        const withImports = (name: string, found = new Set<string>()): Set<string> => {
          if (found.has(name)) return found;
          found.add(name);
          for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? [])
            withImports(next, found);
          return found;
        };
        const entry = chunks.find(({ fileName }) => html.includes(fileName))!;
        const start = withImports(entry.fileName);
        const codeOf = (module: string) => {
          const chunk = chunks.find(({ facadeModuleId }) =>
            facadeModuleId?.replace(/\.tsx?$/, '').endsWith(`/${module}`),
          );
          if (!chunk) throw new Error(`${module} has no chunk of its own`);
          return [...withImports(chunk.fileName)]
            .filter((name) => !start.has(name))
            .map((name) => `./${name}`);
        };
        const { module } = await runnerImport<typeof Frames>('./tools/firstFrames.tsx', {
          configFile: false,
          resolve: { tsconfigPaths: true },
        });
        for (const { route, page, frame, seeThrough } of module.firstPages)
          starts.pages[route] = {
            code: codeOf(page),
            frame: { zh_CN: spell(frame.zh_CN!, starts.tags), en: spell(frame.en!, starts.tags) },
            seeThrough,
          };
        starts.texts = { zh_CN: codeOf('zh_CN'), en: codeOf('en') };
        return [
          ...[...start].slice(1).map((name) => ({
            tag: 'link',
            attrs: { rel: 'modulepreload', crossorigin: true, href: `./${name}` },
          })),
          // As JSON: the browser needn't compile what is known of forty other starts.
          {
            tag: 'script',
            attrs: { type: 'application/json', id: 'starts' },
            children: JSON.stringify(starts).replaceAll('<', '\\u003c'),
            injectTo: 'body',
          },
          { tag: 'script', children: `(${startFirstPage})(${firstLetter})`, injectTo: 'body' },
        ];
      },
    },
  };
}
