import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { PagedList, type PagedListOptions, type PageOf } from '@/toolkit/PagedList';
import { routeAtWork } from '@/toolkit/view';
import { type Telling, tellFailure } from './ask';

interface PagedRequest<T, About> {
  getPage(page: number): Promise<PageOf<T, About> | undefined>;
  getErrInfo(): string;
  isLoginExpired: boolean;
  isOfPresentUser: boolean;
}

interface MallListOptions<T> extends PagedListOptions<T>, Telling {
  /**
   * What the loading layer covers. Unless said, the first page when the shopper didn't pull for it: a pull and the
   * list's end show by themselves that something comes.
   */
  covers?: 'start' | 'firstPage' | 'everyPage' | 'nothing';
  /** The list's footer says by itself that a further page has failed, as `EasyRefreshView.foot` does. */
  footerTells?: boolean;
}

/**
 * The rows of a page's list: `mallList(() => new GoodsRequest({ type: this.type }))`. The request is made anew for each
 * page, so that it asks for what is chosen at that moment; without one, there is nothing to ask for and the list is
 * empty. A failure is told on the list's own page, when that is seen.
 */
export function mallList<T, About = unknown>(
  newRequest: () => PagedRequest<T, About> | undefined,
  { covers = 'start', footerTells, id, ...telling }: MallListOptions<T> = {},
) {
  const home = routeAtWork();
  let tell: (() => void) | undefined;
  const list: PagedList<T, About> = new PagedList<T, About>(
    async (page, quiet, silent) => {
      const request = newRequest();
      if (!request) return { items: [], more: false };
      const isCovered =
        !silent &&
        (covers === 'everyPage' ||
          (page === 1 && (covers === 'firstPage' || (covers === 'start' && !quiet))));
      // Until the rows are there, or nobody waits for them any more because something else is asked.
      if (isCovered) ZelvoBaseApp.whileLoading(list.news(), { page: home });
      const rows = await request.getPage(page);
      if (!rows && !silent && !(footerTells && page > 1))
        tell = () => list.state === 'failed' && !list.isLeft && tellFailure(request, telling);
      return rows;
    },
    { id },
  );
  list.listen(() => {
    if (list.state === 'loading') return;
    if (!home || home.isSeen) tell?.();
    // Without rows, the list itself shows it.
    else if (tell && list.items.length) home.onceSeen(tell);
    tell = undefined;
  });
  return list;
}
