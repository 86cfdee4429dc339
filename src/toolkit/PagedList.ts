export interface PageOf<T> {
  items: T[];
  /** Further pages exist. */
  more: boolean;
}

/** idle: nothing asked yet. more, noMore: what the last answer said of further pages. */
export type PagedListState = 'idle' | 'loading' | 'more' | 'noMore' | 'failed';

/** The rows of a list that the server hands out page by page. */
export class PagedList<T> {
  items: T[] = [];
  state: PagedListState = 'idle';
  /** The last page that `items` holds; 0 before the first answer. */
  page = 0;
  private query = 0;
  private listeners = new Set<() => void>();

  /** @param load gets the page's number, from 1 on. Nothing, or an error: the load has failed. */
  constructor(private load: (page: number) => Promise<PageOf<T> | undefined>) {}

  /** Asks for the first page anew. The old rows stay until it is there; answers still on the way are dropped. */
  reload(): Promise<void> {
    return this.ask(1);
  }

  /** Asks for the page after the last one that came. Does nothing while a page is on the way. */
  async loadMore(): Promise<void> {
    if (this.state === 'more' || this.state === 'failed') await this.ask(this.page + 1);
  }

  /** Calls `listener` on every change of the state or the rows. */
  listen(listener: () => void): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  private async ask(page: number) {
    const query = ++this.query;
    this.change('loading');
    const answer = await this.load(page).catch((error) => {
      console.error(error);
      return undefined;
    });
    if (query !== this.query) return;
    if (answer) {
      // Always a list of our own: requests may refill theirs in place.
      this.items = (page === 1 ? [] : this.items).concat(answer.items);
      this.page = page;
    }
    this.change(answer ? (answer.more ? 'more' : 'noMore') : 'failed');
  }

  private change(state: PagedListState) {
    this.state = state;
    for (const listener of [...this.listeners]) listener();
  }
}
