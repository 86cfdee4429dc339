import { minifySync, type Plugin, runnerImport } from 'vite';
import type * as Frames from './firstFrames';
import { squeeze, unsqueeze } from './squeeze.ts';

interface Chunk {
  type: 'chunk';
  name: string;
  fileName: string;
  code: string;
  imports: string[];
  dynamicImports: string[];
}

/** The pairs for `unsqueeze`, and the file with the English texts. */
type Common = [pairs: string, english: string];

/** A route, the file of its page, and the page prerendered in both languages. All except the route are squeezed. */
type Start = [route: string, code: string, zh_CN: string, en: string, seeThrough?: boolean];

/**
 * Runs in `index.html` before the module. Inserts the prerendered page for the launched route, and starts to load the
 * page's files together with the module's own. It has to run before the styles, because they delay every script after
 * them. The prerendered page appears with the styles, and the module removes it when it draws the page itself. Without
 * a host, the route isn't known yet, so nothing is inserted.
 *
 * These ideas were tried and made no start faster:
 * - styles for the prerendered page alone, before the others; only system fonts; no painting of rows below the screen
 * - prerendered pages in files of their own, or without pictures and spinners
 * - a page that reuses the elements of its prerendered version
 * - requesting the page's file earlier, or running it with the module's: the prerendered page is still painted first
 * - painting nothing until the module runs (`blocking="render"`): the page appears later, and its data hardly sooner
 */
function startFirstPage(readerOf: typeof unsqueeze) {
  try {
    // Each line describes one page. Only one line is parsed: parsing all would take longer than drawing a page.
    const [common, ...starts] = document.getElementById('starts')!.textContent.split('\n');
    const { route, locale, skin_mode, native } = JSON.parse(window.zelvoHost!.launchText!);
    const startOf = (name: unknown) => starts.find((line) => line.startsWith(`["${name}",`));
    const [pairs, english]: Common = JSON.parse(common!);
    const [, code, zh_CN, en, seeThrough]: Start = JSON.parse(startOf(route) ?? startOf('')!);
    const isChinese = (locale?.languageCode || navigator.language).startsWith('zh');
    const read = readerOf(pairs);
    const files = isChinese ? [read(code)] : [read(code), english];
    const links = files.map((file) => `<link rel="modulepreload" href="${file}">`);
    document.head.insertAdjacentHTML('beforeend', links.join(''));
    document.documentElement.dataset.look = skin_mode === 'night' ? 'night' : 'day';
    document.documentElement.style.setProperty('--status-bar', `${Number(native?.status_bar_height) || 0}px`);
    if (seeThrough) document.documentElement.dataset.seeThrough = '';
    document.querySelector('#first-frame')!.innerHTML = read(isChinese ? zh_CN : en);
    // The back or close button of the prerendered page must work even if the module never loads. The listener is on
    // `#app`, because the prerendered page is `inert`, and iOS fires no click if only the window or body has one.
    document
      .querySelector<HTMLElement>('#app')!
      .addEventListener('click', ({ clientX: x, clientY: y, detail }) => {
        // Ignore the second tap of a double tap.
        if (detail > 1) return;
        const way = document
          .querySelector('#first-frame :is([aria-label="返回"], [aria-label="关闭"])')
          ?.getBoundingClientRect();
        if (way && x > way.left && x < way.right && y > way.top && y < way.bottom)
          window.zelvoHost!.call('zelvo_channels/flutter/platform', 'SystemNavigator.pop', null);
      });
    // If the module's own files or styles fail to load, only this script can retry. It reloads the page once they load.
    const again = () =>
      setTimeout(() => {
        const own = document.querySelectorAll<HTMLLinkElement>('[rel=modulepreload], [rel=stylesheet]');
        Promise.all([...own].map(({ href }) => fetch(href, { cache: 'reload' }))).then(
          (answers) => (answers.every(({ ok }) => ok) ? location.reload() : again()),
          again,
        );
      }, 2000);
    addEventListener(
      'error',
      ({ target }) => (target as Element).matches?.('script, [rel=stylesheet]') && again(),
      true,
    );
  } catch {}
}

/** Like `text.replace`, but throws if `part` isn't found. */
function replaced(text: string, part: string | RegExp, next: (part: string, group: string) => string) {
  if (text.search(part) < 0) throw new Error(`The page is written without ${part}`);
  return text.replace(part, next);
}

/** Makes starts faster by adding prerendered pages to `index.html`: see `startFirstPage`. */
export function firstPage(): Plugin {
  return {
    name: 'first-page',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        // This makes the browser compile all functions in the background, not each one when it is first called. It
        // shortens a start by a tenth.
        for (const file of Object.values(bundle))
          if (file.type === 'chunk') file.code = `//# allFunctionsCalledOnLoad\n${file.code}`;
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
        // Looks only at files that the start can import, because a room can contain another page with the same name.
        const doors = chunks
          .filter(({ fileName }) => start.has(fileName))
          .flatMap(({ dynamicImports }) => dynamicImports);
        const codeOf = (module: string) => {
          const chunk = chunks.find(({ name, fileName }) => name === module && doors.includes(fileName));
          if (!chunk) throw new Error(`${module} has no chunk of its own`);
          return `./${chunk.fileName}`;
        };
        // A page's file mustn't import other files, because `fetchedFiles` wouldn't retry them.
        const shared = chunks.flatMap(({ imports }) => imports).find((name) => !start.has(name));
        if (shared) throw new Error(`A re-export or import.meta forbids copies of ${shared}`);
        const { module } = await runnerImport<typeof Frames>('./tools/firstFrames.tsx', {
          configFile: false,
          resolve: { tsconfigPaths: true },
        });
        const { pairs, texts } = squeeze(
          module.firstPages.flatMap(({ page, frame }) => [codeOf(page), frame.zh_CN!, frame.en!]),
        );
        const common: Common = [pairs, codeOf('en')];
        const starts = module.firstPages.map(({ route, seeThrough }, index): Start => {
          const [code = '', zh_CN = '', en = ''] = texts.slice(3 * index);
          return [route, code, zh_CN, en, seeThrough];
        });
        const lines = [common, ...starts].map((line) => JSON.stringify(line).replaceAll('<', '\\u003c'));
        const preloads = [...start]
          .slice(1)
          .map((name) => `<link rel="modulepreload" crossorigin href="./${name}">`);
        const styles = html.match(/<link rel="stylesheet".*?>/)![0];
        const early = [
          ...preloads,
          styles.replace('rel="stylesheet"', 'rel="preload" as="style"'),
          '<style>#first-frame { display: none }</style>',
        ];
        const drawing = [
          `<script type="text/plain" id="starts">${lines.join('\n')}</script>`,
          `<script>${minifySync('startFirstPage.js', `(${startFirstPage})(${unsqueeze})`).code}</script>`,
          styles,
          '</body>',
        ];
        // The entry file is tiny, so it is written into the page: loading it as a file would take longer.
        const run = replaced(entry.code, /"\.\//g, () => '"./app/');
        const page = replaced(html, /(<script type="module"[^>]*) src=.*?>/, (_, tag) => `${tag}>${run}`);
        return replaced(page, '</body>', () => drawing.join('\n')).replace(styles, early.join('\n'));
      },
    },
  };
}
