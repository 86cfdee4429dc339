import { PagedList, type PagedListOptions, type PageOf } from '@/toolkit/PagedList';
import { routeAtWork } from '@/toolkit/view';
import { type Telling, tellFailure } from './ask';
import { ZelvoBaseApp } from './ZelvoBaseApp';

interface PagedRequest<T, About> {
  getPage(page: number): Promise<PageOf<T, About> | undefined>;
  getErrInfo(): string;
  isLoginExpired: boolean;
  isOfPresentUser: boolean;
}

interface MallListOptions<T> extends PagedListOptions<T>, Telling {
  /**
   * Which requests show the loading layer. With `'start'` (the default), requests for the first page show it, except
   * after a pull-to-refresh, when the list's header shows a spinner. With `'firstPage'`, they show it then, too.
   */
  covers?: 'start' | 'firstPage' | 'everyPage' | 'nothing';
  /**
   * True if the list's footer shows an error when loading more rows has failed, as `EasyRefreshView.foot` does. No
   * toast appears in that case.
   */
  footerTells?: boolean;
}

/**
 * Creates a list that is loaded page by page: `mallList(() => new GoodsRequest({ type: this.type }))`. `newRequest` is
 * called for each page, so that the request uses the filters chosen at that moment. If `newRequest` returns undefined,
 * the list is empty. After a failure, a toast appears as soon as the list is visible.
 */
export function mallList<T, About = unknown>(
  newRequest: () => PagedRequest<T, About> | undefined,
  { covers = 'start', footerTells, id, ...telling }: MallListOptions<T> = {},
) {
  const home = routeAtWork();
  let failed: PagedRequest<T, About> | undefined;
  const list: PagedList<T, About> = new PagedList<T, About>(
    async (page, quiet, silent) => {
      const request = newRequest();
      if (!request) return { items: [], more: false };
      const isCovered =
        !silent &&
        (covers === 'everyPage' ||
          (page === 1 && (covers === 'firstPage' || (covers === 'start' && !quiet))));
      // The loading layer is shown until the rows have loaded, or until a newer request has replaced this one.
      if (isCovered) ZelvoBaseApp.whileLoading(list.nextChange(), { page: home });
      const rows = await request.getPage(page);
      if (!rows && !silent && !(footerTells && page > 1)) failed = request;
      return rows;
    },
    { id },
  );
  const tell = (request: PagedRequest<T, About>) =>
    list.state === 'failed' && !list.isUnmounted && tellFailure(request, telling);
  list.listen(() => {
    if (list.state === 'loading' || !failed) return;
    const request = failed;
    failed = undefined;
    if (!home || home.isSeen) tell(request);
    // If another page covers the list, the toast waits until the list is visible again. An empty list then needs no
    // toast, because it shows the error itself. After a new login, the error no longer matters.
    else if (list.items.length) home.onceSeen(() => request.isOfPresentUser && tell(request));
  });
  return list;
}
