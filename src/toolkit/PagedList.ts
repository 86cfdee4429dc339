import { Asked } from './Asked';

export interface PageOf<T, About = unknown> {
  items: T[];
  /** Further pages exist. */
  more: boolean;
  /** What the server told of the whole list, such as a sum. */
  about?: About;
}

/** idle: nothing asked yet. more, noMore: what the last answer said of further pages. */
export type PagedListState = 'idle' | 'loading' | 'more' | 'noMore' | 'failed';

interface Reload {
  /** Something else shows that it loads, as after a pull, or nobody needs to know. */
  quiet?: boolean;
  /** The old rows answer another question and go at once. */
  clear?: boolean;
  /** The same rows in another order, or a part of them: the list shows the new ones from the first on. */
  fromFirst?: boolean;
  /** The old rows answer another question. They stay until the new ones are there, but not when these can't be had. */
  otherKind?: boolean;
}

export interface PagedListOptions<T> {
  /**
   * What tells one row from another: rows that come twice, because the list moved meanwhile, show once. Without it, that
   * goes by all they hold, and only for the end of one page and the beginning of the next.
   */
  id?: (row: T) => unknown;
}

/** A list that comes whole: its first page is the only one. */
export const wholeList = <T>(
  load: (quiet: boolean) => Promise<T[] | undefined>,
  options?: PagedListOptions<T>,
) =>
  new PagedList<T>(async (_, quiet) => {
    const items = await load(quiet);
    return items && { items, more: false };
  }, options);

/** The rows of a list that the server hands out page by page. */
export class PagedList<T, About = unknown> extends Asked<PagedListState> {
  items: T[] = [];
  /** What the last answer told of the whole list, or the first page if further ones don't. */
  about?: About;
  /** Another one whenever new rows are to be shown from the first on. */
  start = {};
  /** The view that has shown the rows is gone, like that of another tab: nobody waits for them any more. */
  isLeft = false;
  /** The last page that `items` holds; 0 before the first answer. */
  page = 0;
  /** What was asked for last begins with this page. */
  private first = 1;
  /** The rows asked for are to be shown from the first on, even if they come after a failure only. */
  private isNew = false;
  /** `items` answer another question than the last one. */
  private isOfOldKind = false;
  /** What went since the page on its way was asked for. */
  private gone: ((row: T) => boolean)[] = [];
  private renewal?: Promise<void>;

  /**
   * @param load gets the page's number, from 1 on. Nothing, or an error: the load has failed. What is `silent` was asked
   * for by nobody: neither that nor a failure is told.
   */
  constructor(
    private load: (page: number, quiet: boolean, silent: boolean) => Promise<PageOf<T, About> | undefined>,
    private options: PagedListOptions<T> = {},
  ) {
    super('idle');
  }

  /** The rows that were asked for last aren't there yet: the first ones, or others than these. */
  get isBehind() {
    return !this.page || this.isNew || this.isOfOldKind;
  }

  /** They couldn't be had: another tap on the tab or filter that is chosen already asks again. */
  get isLacking() {
    return this.state === 'failed' && this.isBehind;
  }

  /**
   * Begins anew with the first page. The old rows stay until it is there; answers still on the way are dropped. What
   * this returns settles with the latest answer.
   */
  reload({ quiet = false, clear = false, fromFirst = false, otherKind = false }: Reload = {}): Promise<void> {
    if (clear) {
      this.items = [];
      this.about = undefined;
      this.page = 0;
    }
    this.isNew ||= fromFirst;
    this.isOfOldKind ||= otherKind;
    return this.ask(1, 1, quiet);
  }

  /**
   * Asks again for all pages that are there, because something has been changed. The shopper keeps the place in the
   * list, and the old rows if that fails. What this returns settles when the new rows are there, or can't be had.
   */
  refresh({ fromFirst = false, silent = false } = {}): Promise<void> {
    // Where there were none, it may be the first row that is new.
    this.isNew ||= fromFirst || !this.items.length;
    // An event and the closing of the page that fired it are one reason.
    this.renewal ??= new Promise((resolve) => setTimeout(resolve)).then(() => {
      this.renewal = undefined;
      return this.askAll(silent);
    });
    return this.renewal;
  }

  /**
   * Asks for the page after the last one that came, or once more for what couldn't be had. While something is on its
   * way, it only waits for that.
   */
  async loadMore(): Promise<void> {
    const { state, page } = this;
    if (state === 'loading') await this.arrival();
    else if (state === 'failed' && this.first === 1) await this.askAll();
    else if (state !== 'noMore') await this.ask(page + 1, page + 1);
  }

  /** Takes rows out, also of a page that is still on its way. */
  remove(isGone: (row: T) => boolean) {
    this.gone.push(isGone);
    this.items = this.items.filter((row) => !isGone(row));
    this.change(this.state);
  }

  leave() {
    this.isLeft = true;
    if (this.state === 'loading') this.change('loading');
  }

  private askAll(silent = false) {
    return this.ask(1, this.isBehind ? 1 : this.page, silent, silent);
  }

  private ask(first: number, last: number, quiet = false, silent = false) {
    this.first = first;
    this.gone = [];
    this.question(
      () => this.loadPages(first, last, quiet, silent),
      (answer) => {
        if (answer) {
          const { items, about } = answer;
          if (first === 1 || about !== undefined) this.about = about;
          if (this.isNew) this.start = {};
          this.isNew = this.isOfOldKind = false;
          const rows = this.join(first === 1 ? [] : this.items, items);
          this.items = rows.filter((row) => !this.gone.some((isGone) => isGone(row)));
          this.page = last;
        } else if (this.isOfOldKind) {
          this.items = [];
          this.page = 0;
        }
        this.change(answer ? (answer.more ? 'more' : 'noMore') : 'failed');
      },
    );
    return this.arrival();
  }

  private async loadPages(first: number, last: number, quiet: boolean, silent: boolean) {
    const pages = await Promise.all(
      Array.from({ length: last - first + 1 }, (_, index) => this.load(first + index, quiet, silent)),
    );
    return pages.reduce((all, page) =>
      // The list may have become shorter.
      all?.more
        ? page && { ...page, about: page.about ?? all.about, items: this.join(all.items, page.items) }
        : all,
    );
  }

  /** Adds a page. What stands in front of it again, because new rows have pushed it there, is known already. */
  private join(rows: T[], page: T[]) {
    const { id } = this.options;
    if (id) return [...new Map([...rows, ...page].map((row) => [id(row) || row, row])).values()];
    const contents = (part: T[]) => String(part.map((row) => Object.values(row as object)));
    let known = Math.min(rows.length, page.length);
    while (known && contents(rows.slice(-known)) !== contents(page.slice(0, known))) known--;
    return [...rows, ...page.slice(known)];
  }
}
