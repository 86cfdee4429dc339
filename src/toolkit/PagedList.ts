import { Asked } from './Asked';

export interface PageOf<T, About = unknown> {
  items: T[];
  /** Whether there are more pages. */
  more: boolean;
  /** Data about the whole list, such as a total amount. */
  about?: About;
}

/** idle: nothing has been requested yet. more: loaded, and there are more pages. noMore: loaded up to the last page. */
export type PagedListState = 'idle' | 'loading' | 'more' | 'noMore' | 'failed';

interface Reload {
  /** Whether to hide the loading layer, for example after pull-to-refresh, which shows its own spinner. */
  quiet?: boolean;
  /** Whether to remove the old rows immediately, for example if they belong to another user. */
  clear?: boolean;
  /** Whether to scroll to the first row once the new rows have loaded, for example after the sort order has changed. */
  fromFirst?: boolean;
  /**
   * Whether the new rows are of another kind, such as products of another category. If so, the old rows are removed
   * even if the new ones fail to load.
   */
  otherKind?: boolean;
}

export interface PagedListOptions<T> {
  /**
   * Returns the id of a row. If the list changes on the server between two requests, two pages can contain the same
   * row. The id ensures that this row is shown only once. Without ids, duplicates are removed only if the last rows of
   * one page have the same values as the first rows of the next page.
   */
  id?: (row: T) => unknown;
}

/** Creates a list that the server sends as a whole, without pages. */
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
  /** Data about the whole list, from the latest response that contained such data. */
  about?: About;
  /** Replaced by a new object whenever the list should scroll to its first row. */
  scrollMark = {};
  /**
   * True when the view that showed the list has been unmounted or shows another list. While this is true, loading
   * errors aren't shown.
   */
  isUnmounted = false;
  /** Number of the last page that has been loaded; 0 before the first response. */
  page = 0;
  /** Number of the first page in the latest load. A load can include several pages. */
  private first = 1;
  /** Whether the list should scroll to its first row after the next successful load. */
  private scrollsToFirst = false;
  /** True while `items` still contains rows of the previous kind (see `otherKind`). */
  private isOfOldKind = false;
  /**
   * Conditions that match the rows removed since the latest request. The response to that request might still contain
   * those rows.
   */
  private removedBy: ((row: T) => boolean)[] = [];
  private renewal?: Promise<void>;

  /**
   * @param load Loads a page; the first page is number 1. Returns undefined or throws if loading fails. With `quiet`,
   * it doesn't show the loading layer. With `silent`, it doesn't show errors either.
   */
  constructor(
    private load: (page: number, quiet: boolean, silent: boolean) => Promise<PageOf<T, About> | undefined>,
    private options: PagedListOptions<T> = {},
  ) {
    super('idle');
  }

  /**
   * True until the requested rows have loaded, both at the beginning and after a change of tab, filter or sort order.
   */
  get isAwaitingRows() {
    return !this.page || this.scrollsToFirst || this.isOfOldKind;
  }

  /**
   * True if the requested rows failed to load. If the shopper then taps the selected tab or filter again, the page
   * should reload the list.
   */
  get hasFailedRows() {
    return this.state === 'failed' && this.isAwaitingRows;
  }

  /**
   * Loads the list again from its first page. By default, the old rows stay until that page has loaded. Responses to
   * earlier requests are ignored. The promise resolves when the latest request has succeeded or failed.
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
   * Reloads all pages loaded so far. Call this after something has changed. The list keeps its scroll position. If
   * loading fails, it also keeps its old rows. With `fromFirst`, only the first page is loaded, and the list then
   * scrolls to its first row. The promise resolves when loading has succeeded or failed.
   */
  refresh({ fromFirst = false, silent = false } = {}): Promise<void> {
    // An empty list might have rows by now. Setting `scrollsToFirst` makes `isAwaitingRows` true until the list has
    // loaded, so that the page doesn't say in the meantime that the list is empty.
    this.scrollsToFirst ||= fromFirst || !this.items.length;
    // Calls made at the same time are combined. For example, a change on another page can cause two calls: one for its
    // event, and one when that page closes.
    this.renewal ??= new Promise((resolve) => setTimeout(resolve)).then(() => {
      this.renewal = undefined;
      return this.askAll(silent);
    });
    return this.renewal;
  }

  /**
   * Loads the next page, or retries if the last load failed. If the list is loading already, only waits until loading
   * has ended.
   */
  async loadMore(): Promise<void> {
    const { state, page } = this;
    if (state === 'loading') await this.loadingEnd();
    else if (state === 'failed' && this.first === 1) await this.askAll();
    else if (state !== 'noMore') await this.ask(page + 1, page + 1);
  }

  /** Removes the rows for which `isGone` returns true, even from a page that is still loading. */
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
      // If the list has become shorter, the pages after its new last page are ignored.
      all?.more
        ? page && { ...page, about: page.about ?? all.about, items: this.join(all.items, page.items) }
        : all,
    );
  }

  /**
   * Appends the rows of a page, except those that the list contains already. Such duplicates occur when new rows on the
   * server push old rows to the next page.
   */
  private join(rows: T[], page: T[]) {
    const { id } = this.options;
    if (id) return [...new Map([...rows, ...page].map((row) => [id(row) || row, row])).values()];
    const contents = (part: T[]) => String(part.map((row) => Object.values(row as object)));
    let known = Math.min(rows.length, page.length);
    while (known && contents(rows.slice(-known)) !== contents(page.slice(0, known))) known--;
    return [...rows, ...page.slice(known)];
  }
}
