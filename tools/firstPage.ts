import { minifySync, type Plugin, runnerImport } from 'vite';
import type * as Frames from './firstFrames';

interface Chunk {
  type: 'chunk';
  fileName: string;
  facadeModuleId: string | null;
  imports: string[];
  dynamicImports: string[];
}

/** What all starts share. A drawing is a text with a letter for each of its tags, from `firstLetter` on. */
interface Shared {
  tags: string[];
  texts: Record<string, string[]>;
}

/** What is known of the start on one page: its files, and by language how it stands before its data comes. */
interface Start {
  /** Those that no other page draws; their letters follow the shared ones. */
  tags: string[];
  code: string[];
  frame: Record<string, string>;
  seeThrough?: boolean;
}

const firstLetter = 0x100;

/**
 * Runs in the page before anything else, also before the styles, which hold up every script after them: shows the page that the host asks for as it
 * stands before its data comes, and fetches its code and texts beside the module's own. The module removes that
 * drawing when it draws the page itself. Without a host there is nothing that could be known so early.
 */
function startFirstPage(firstLetter: number) {
  try {
    const read = (id: string) => JSON.parse(document.getElementById(id)!.textContent);
    const shared: Shared = read('starts');
    const { route, locale, skin_mode, native } = JSON.parse(window.zelvoHost!.launchText!);
    const language = (locale?.languageCode ?? navigator.language).startsWith('zh') ? 'zh_CN' : 'en';
    const { tags, code, frame, seeThrough }: Start = read(
      document.getElementById(`start-${route}`) ? `start-${route}` : 'start-',
    );
    const links = [...code, ...shared.texts[language]!].map(
      (file) => `<link rel="modulepreload" href="${file}">`,
    );
    document.head.insertAdjacentHTML('beforeend', links.join(''));
    const all = [...shared.tags, ...tags];
    const drawing = [...frame[language]!].map((letter) => all[letter.charCodeAt(0) - firstLetter]);
    document.documentElement.dataset.look = skin_mode === 'night' ? 'night' : 'day';
    document.documentElement.style.setProperty('--status-bar', `${Number(native?.status_bar_height) || 0}px`);
    if (seeThrough) document.documentElement.dataset.seeThrough = '';
    new MutationObserver((_, body) => {
      const element = document.querySelector('#first-frame');
      if (!element) return;
      body.disconnect();
      element.innerHTML = drawing.join('');
    }).observe(document, { childList: true, subtree: true });
    // Whatever the line does, the arrow of that drawing leads back to the app.
    addEventListener('click', ({ clientX: x, clientY: y }) => {
      const arrow = document.querySelector('#first-frame [aria-label="返回"]')?.getBoundingClientRect();
      if (arrow && x < arrow.right && y > arrow.top && y < arrow.bottom)
        window.zelvoHost!.call('zelvo_channels/flutter/platform', 'SystemNavigator.pop', null);
    });
  } catch {}
}

const tagsOf = (drawing: string) => drawing.match(/[^>]*>|[^>]+$/g) ?? [];

const spell = (drawing: string, tags: string[]) =>
  tagsOf(drawing)
    .map((tag) => String.fromCharCode(firstLetter + tags.indexOf(tag)))
    .join('');

/** As JSON: the browser needn't compile what is known of forty other starts, nor read it. */
const data = (id: string, value: Shared | Start) =>
  `<script type="application/json" id="${id}">${JSON.stringify(value).replaceAll('<', '\\u003c')}</script>`;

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
        const withImports = (name: string, found = new Set<string>()): Set<string> => {
          if (found.has(name)) return found;
          found.add(name);
          for (const next of chunks.find(({ fileName }) => fileName === name)?.imports ?? [])
            withImports(next, found);
          return found;
        };
        const entry = chunks.find(({ fileName }) => html.includes(fileName))!;
        const start = withImports(entry.fileName);
        // Rooms may have pages of the same name, to which only their own pages lead.
        const doors = chunks
          .filter(({ fileName }) => start.has(fileName))
          .flatMap(({ dynamicImports }) => dynamicImports);
        const codeOf = (module: string) => {
          const chunk = chunks.find(
            ({ fileName, facadeModuleId }) =>
              doors.includes(fileName) && facadeModuleId?.replace(/\.tsx?$/, '').endsWith(`/${module}`),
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
        const pages = module.firstPages.map(({ frame: { zh_CN = '', en = '' }, ...page }) => ({
          ...page,
          frame: { zh_CN, en },
          tags: new Set([...tagsOf(zh_CN), ...tagsOf(en)]),
        }));
        // Two routes may lead to one page.
        const isShared = (tag: string) =>
          new Set(pages.filter(({ tags }) => tags.has(tag)).map(({ page }) => page)).size > 1;
        const shared = [...new Set(pages.flatMap(({ tags }) => [...tags]))].filter(isShared);
        const starts = pages.map(({ route, page, frame: { zh_CN, en }, seeThrough, tags }) => {
          const own = [...tags].filter((tag) => !shared.includes(tag));
          const all = [...shared, ...own];
          const frame = { zh_CN: spell(zh_CN, all), en: spell(en, all) };
          return data(`start-${route}`, { tags: own, code: codeOf(page), frame, seeThrough });
        });
        const preloads = [...start]
          .slice(1)
          .map((name) => `<link rel="modulepreload" crossorigin href="./${name}">`);
        const added = [
          ...preloads,
          data('starts', { tags: shared, texts: { zh_CN: codeOf('zh_CN'), en: codeOf('en') } }),
          ...starts,
          `<script>${minifySync('startFirstPage.js', `(${startFirstPage})(${firstLetter})`).code}</script>`,
        ];
        const [head, rest] = html.split(/(?=<script type="module")/);
        return [head, ...added, rest].join('\n');
      },
    },
  };
}
