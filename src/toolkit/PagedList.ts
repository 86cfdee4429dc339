import { Asked } from './Asked';

export interface PageOf<T, About = unknown> {
  items: T[];
  /** Whether there are more pages. */
  more: boolean;
  /** Data about the whole list, such as a total. */
  about?: About;
}

/** idle: nothing requested yet. more, noMore: loaded, and there are more pages or not. */
export type PagedListState = 'idle' | 'loading' | 'more' | 'noMore' | 'failed';

interface Reload {
  /** Without the loading layer, for example after a pull: the list's header shows a spinner already. */
  quiet?: boolean;
  /** Removes the old rows immediately, for example those of another user. */
  clear?: boolean;
  /** Scrolls to the first row once the new rows have loaded, for example after a change of the sort order. */
  fromFirst?: boolean;
  /** For rows of another kind, such as another category: the old rows are removed even if the new ones fail to load. */
  otherKind?: boolean;
}

export interface PagedListOptions<T> {
  /**
   * Returns what identifies a row. If the list changes between two requests, the server can send a row on both pages;
   * the list then shows it once. Without ids, rows are compared by all their values, and only where two pages meet.
   */
  id?: (row: T) => unknown;
}

/** Creates a list that the server sends as a whole, in a single page. */
export const wholeList = <T>(
  load: (quiet: boolean) => Promise<T[] | undefined>,
  options?: PagedListOptions<T>,
) =>
  new PagedList<T>(async (_, quiet) => {
    const items = await load(quiet);
    return items && { items, more: false };
  }, options);

/** A list that is loaded from the server page by page. */
export class PagedList<T, About = unknown> extends Asked<PagedListState> {
  items: T[] = [];
  /** Data about the whole list, from the latest page that contained any. */
  about?: About;
  /** Replaced by a new object whenever the list should scroll to its first row. */
  scrollMark = {};
  /** True when the view that showed the list is gone, for example after a change of tabs. Errors are then not shown. */
  isUnmounted = false;
  /** Number of the last page in `items`; 0 before the first answer. */
  page = 0;
  /** Number of the first page in the latest request. */
  private first = 1;
  /** Whether the list should scroll to its first row after the next successful load. */
  private scrollsToFirst = false;
  /** True while `items` still contains rows of the previous kind (see `otherKind`). */
  private isOfOldKind = false;
  /** Conditions for rows that were removed since the latest request. Its answer may still contain them. */
  private removedBy: ((row: T) => boolean)[] = [];
  private renewal?: Promise<void>;

  /**
   * @param load Loads a page; the first one is number 1. Returns undefined or throws if that fails. With `quiet`, it
   * shows no loading layer; with `silent`, no error either.
   */
  constructor(
    private load: (page: number, quiet: boolean, silent: boolean) => Promise<PageOf<T, About> | undefined>,
    private options: PagedListOptions<T> = {},
  ) {
    super('idle');
  }

  /** True until the chosen rows have loaded: at the beginning, and after a change of tab, filter or sort order. */
  get isAwaitingRows() {
    return !this.page || this.scrollsToFirst || this.isOfOldKind;
  }

  /** True if the chosen rows failed to load. Another tap on the selected tab or filter should then load them again. */
  get hasFailedRows() {
    return this.state === 'failed' && this.isAwaitingRows;
  }

  /**
   * Starts again from the first page. By default, the old rows stay until it has loaded. Pending answers are ignored.
   * Settles when the latest request has ended.
   */
  reload({ quiet = false, clear = false, fromFirst = false, otherKind = false }: Reload = {}): Promise<void> {
    if (clear) {
      this.items = [];
      this.about = undefined;
      this.page = 0;
    }
    this.scrollsToFirst ||= fromFirst;
    this.isOfOldKind ||= otherKind;
    return this.ask(1, 1, quiet);
  }

  /**
   * Reloads all pages loaded so far, because something has changed. The list keeps its scroll position. If the load
   * fails, it also keeps its old rows. Settles when the load has succeeded or failed.
   */
  refresh({ fromFirst = false, silent = false } = {}): Promise<void> {
    // An empty list may get its first row now, so it doesn't count as loaded (`isAwaitingRows`) until the answer comes.
    this.scrollsToFirst ||= fromFirst || !this.items.length;
    // Combines calls made at the same time: after a change, its event and the closing of its page can both cause one.
    this.renewal ??= new Promise((resolve) => setTimeout(resolve)).then(() => {
      this.renewal = undefined;
      return this.askAll(silent);
    });
    return this.renewal;
  }

  /**
   * Loads the next page, or tries again if the last load failed. If the list is loading already, only waits until that
   * has ended.
   */
  async loadMore(): Promise<void> {
    const { state, page } = this;
    if (state === 'loading') await this.loadingEnd();
    else if (state === 'failed' && this.first === 1) await this.askAll();
    else if (state !== 'noMore') await this.ask(page + 1, page + 1);
  }

  /** Removes rows, including those on a page that is still loading. */
  remove(isGone: (row: T) => boolean) {
    this.removedBy.push(isGone);
    this.items = this.items.filter((row) => !isGone(row));
    this.change(this.state);
  }

  leave() {
    this.isUnmounted = true;
    if (this.state === 'loading') this.change('loading');
  }

  private askAll(silent = false) {
    return this.ask(1, this.isAwaitingRows ? 1 : this.page, silent, silent);
  }

  private ask(first: number, last: number, quiet = false, silent = false) {
    this.first = first;
    this.removedBy = [];
    this.question(
      () => this.loadPages(first, last, quiet, silent),
      (answer) => {
        if (answer) {
          const { items, about } = answer;
          if (first === 1 || about !== undefined) this.about = about;
          if (this.scrollsToFirst) this.scrollMark = {};
          this.scrollsToFirst = this.isOfOldKind = false;
          const rows = this.join(first === 1 ? [] : this.items, items);
          this.items = rows.filter((row) => !this.removedBy.some((isGone) => isGone(row)));
          this.page = last;
        } else if (this.isOfOldKind) {
          this.items = [];
          this.page = 0;
        }
        this.change(answer ? (answer.more ? 'more' : 'noMore') : 'failed');
      },
    );
    return this.loadingEnd();
  }

  private async loadPages(first: number, last: number, quiet: boolean, silent: boolean) {
    const pages = await Promise.all(
      Array.from({ length: last - first + 1 }, (_, index) => this.load(first + index, quiet, silent)),
    );
    return pages.reduce((all, page) =>
      // Ignores pages beyond the end, because the list may have become shorter.
      all?.more
        ? page && { ...page, about: page.about ?? all.about, items: this.join(all.items, page.items) }
        : all,
    );
  }

  /** Appends a page, without rows that the list already has: new rows on the server push old ones to the next page. */
  private join(rows: T[], page: T[]) {
    const { id } = this.options;
    if (id) return [...new Map([...rows, ...page].map((row) => [id(row) || row, row])).values()];
    const contents = (part: T[]) => String(part.map((row) => Object.values(row as object)));
    let known = Math.min(rows.length, page.length);
    while (known && contents(rows.slice(-known)) !== contents(page.slice(0, known))) known--;
    return [...rows, ...page.slice(known)];
  }
}
