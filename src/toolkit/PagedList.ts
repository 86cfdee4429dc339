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
  /** What tells one row from another: rows that come twice, because the list moved meanwhile, show once. */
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
  /** The last page that `items` holds; 0 before the first answer. */
  page = 0;
  private next = 1;
  /** The rows asked for are to be shown from the first on, even if they come after a failure only. */
  private isNew = false;
  /** `items` answer another question than the last one. */
  private isOfOldKind = false;
  /** What went since the page on its way was asked for. */
  private gone: ((row: T) => boolean)[] = [];

  /** @param load gets the page's number, from 1 on. Nothing, or an error: the load has failed. */
  constructor(
    private load: (page: number, quiet: boolean) => Promise<PageOf<T, About> | undefined>,
    private options: PagedListOptions<T> = {},
  ) {
    super('idle');
  }

  /** Asks for the first page anew. The old rows stay until it is there; answers still on the way are dropped. */
  reload({ quiet = false, clear = false, fromFirst = false, otherKind = false }: Reload = {}): Promise<void> {
    if (clear) {
      this.items = [];
      this.about = undefined;
      this.page = 0;
    }
    this.next = 1;
    this.isNew ||= fromFirst;
    this.isOfOldKind ||= otherKind;
    return this.ask(quiet);
  }

  /** Asks for the page after the last one that came. Does nothing while a page is on the way. */
  async loadMore(): Promise<void> {
    if (this.state === 'more' || this.state === 'failed') await this.ask(false);
  }

  /** Takes rows out, also of a page that is still on its way. */
  remove(isGone: (row: T) => boolean) {
    this.gone.push(isGone);
    this.items = this.items.filter((row) => !isGone(row));
    this.change(this.state);
  }

  private ask(quiet: boolean) {
    const page = this.next;
    this.gone = [];
    return this.question(
      () => this.load(page, quiet),
      (answer) => {
        if (answer) {
          if (page === 1 || answer.about !== undefined) this.about = answer.about;
          if (this.isNew) this.start = {};
          this.isNew = this.isOfOldKind = false;
          this.add(answer.items, page);
        } else if (this.isOfOldKind) {
          this.items = [];
          this.page = 0;
        }
        this.change(answer ? (answer.more ? 'more' : 'noMore') : 'failed');
      },
    );
  }

  private add(rows: T[], page: number) {
    const added = rows.filter((row) => !this.gone.some((isGone) => isGone(row)));
    this.items = this.once(page === 1 ? added : [...this.items, ...added]);
    this.page = page;
    this.next = page + 1;
  }

  private once(rows: T[]) {
    const { id } = this.options;
    return id ? [...new Map(rows.map((row) => [id(row), row])).values()] : rows;
  }
}
