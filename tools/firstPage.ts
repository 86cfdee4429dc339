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

/** What `unsqueeze` needs, and the file of the English texts. */
type Common = [pairs: string, english: string];

/** The file of a page, and how that stands before its data comes, in both languages; all squeezed. */
type Start = [route: string, code: string, zh_CN: string, en: string, seeThrough?: boolean];

/**
 * Runs in the page before the module, and before the styles, which hold up every script after them: draws the page
 * that the host asks for as it stands before its data comes, and fetches its files beside the module's own.
 * The styles show that drawing; the module removes it when it draws the page itself. Without a host there is nothing
 * that could be known so early.
 *
 * Tried without gain: styles of the frame's own ahead of the others, system fonts alone, rows out of sight left
 * unpainted, drawings in files of their own or without pictures and spinners, a page that takes over the elements of its
 * drawing, its file asked for before the drawing or run together with the module's own: the browser paints the drawing
 * first all the same. Held up until the module runs (`blocking="render"`), it is there later, and the data hardly sooner.
 */
function startFirstPage(readerOf: typeof unsqueeze) {
  try {
    // A line for each page: to read them all would take longer than to draw one.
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
    // Whatever the line does, the arrow or cross of that drawing leads back to the app. The drawing itself is `inert`, and
    // iOS makes no click of a tap that only the window or the body listens to.
    document
      .querySelector<HTMLElement>('#app')!
      .addEventListener('click', ({ clientX: x, clientY: y, detail }) => {
        // The second tap of a double one means the same.
        if (detail > 1) return;
        const way = document
          .querySelector('#first-frame :is([aria-label="返回"], [aria-label="关闭"])')
          ?.getBoundingClientRect();
        if (way && x > way.left && x < way.right && y > way.top && y < way.bottom)
          window.zelvoHost!.call('zelvo_channels/flutter/platform', 'SystemNavigator.pop', null);
      });
    // Without the module's own files and styles nothing else could ask for them again.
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

/** Like `replace`, for what must be there. */
function replaced(text: string, part: string | RegExp, next: (part: string, group: string) => string) {
  if (text.search(part) < 0) throw new Error(`The page is written without ${part}`);
  return text.replace(part, next);
}

/** Makes a start quick: see `startFirstPage`. */
export function firstPage(): Plugin {
  return {
    name: 'first-page',
    apply: 'build',
    generateBundle: {
      order: 'post',
      handler(_, bundle) {
        // The browser then compiles all functions beside the main thread, not each when it is first called: a start takes
        // a tenth less time.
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
        // Rooms may have pages of the same name, to which only their own pages lead.
        const doors = chunks
          .filter(({ fileName }) => start.has(fileName))
          .flatMap(({ dynamicImports }) => dynamicImports);
        const codeOf = (module: string) => {
          const chunk = chunks.find(({ name, fileName }) => name === module && doors.includes(fileName));
          if (!chunk) throw new Error(`${module} has no chunk of its own`);
          return `./${chunk.fileName}`;
        };
        // A file that didn't come is asked for again (`fetchedFiles`), but not what it imports by itself.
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
        // A file that only calls another one costs more than what it says.
        const run = replaced(entry.code, /"\.\//g, () => '"./app/');
        const page = replaced(html, /(<script type="module"[^>]*) src=.*?>/, (_, tag) => `${tag}>${run}`);
        return replaced(page, '</body>', () => drawing.join('\n')).replace(styles, early.join('\n'));
      },
    },
  };
}
