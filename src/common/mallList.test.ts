import { h } from 'preact';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { PagedList, PageOf } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { ViewState, view } from '@/toolkit/view';
import { mallList } from './mallList';
import { ZelvoBaseApp } from './ZelvoBaseApp';

const told = vi.spyOn(ZelvoBaseApp, 'showAndDismiss').mockResolvedValue();

beforeEach(() => {
  vi.stubGlobal('document', { documentElement: { toggleAttribute() {} } });
  pageStack.push(h('main', {}));
});

afterEach(() => {
  pageStack.backToFirst();
  vi.unstubAllGlobals();
  told.mockClear();
});

/** Opens a page with a list. Each request for rows gets the next of the `answers`. */
function openList(...answers: (PageOf<string> | undefined)[]) {
  let list!: PagedList<string>;
  class ListPageState extends ViewState {
    private request = {
      getPage: async () => answers.shift(),
      getErrInfo: () => 'no more',
      isLoginExpired: false,
      isOfPresentUser: true,
    };
    private list = mallList(() => this.request, { covers: 'nothing' });
    override initState() {
      list = this.list;
    }
    build() {
      return null;
    }
  }
  const route = pageStack.push(
    h(
      view(() => new ListPageState()),
      {},
    ),
  );
  return { list, route };
}

const rows = { items: ['row'], more: true };

test('if several pages of a list fail to load at the same time, only one toast appears', async () => {
  const { list } = openList(rows, rows, undefined, undefined);
  await list.reload();
  await list.loadMore();
  await list.refresh();
  expect(told.mock.calls).toEqual([['normal', 'no more']]);
});

test('the toast after a failure waits until the page with the list is visible', async () => {
  const { list, route } = openList(rows, undefined, undefined, rows, undefined);
  await list.reload();
  let cover = pageStack.push(h('main', {}));
  await list.loadMore();
  expect(told).not.toHaveBeenCalled();
  cover.close();
  expect(told).toHaveBeenCalledTimes(1);

  // The second load succeeds before the page is visible again, so no toast appears.
  cover = pageStack.push(h('main', {}));
  await list.loadMore();
  await list.loadMore();
  cover.close();

  const { list: empty } = openList(undefined);
  cover = pageStack.push(h('main', {}));
  await empty.reload();
  cover.close();

  // The page closes before it is visible again, so no toast appears.
  await list.loadMore();
  route.close();
  pageStack.backToFirst();
  expect([list.state, empty.state]).toEqual(['failed', 'failed']);
  expect(told).toHaveBeenCalledTimes(1);
});
