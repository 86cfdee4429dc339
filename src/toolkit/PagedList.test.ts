import { expect, test, vi } from 'vitest';
import { PagedList, type PagedListOptions, type PageOf } from './PagedList';

/** Creates a list and a fake server, which responds to a request when the test calls the request's `answer`. */
function server(options?: PagedListOptions<string>) {
  const asked: { page: number; answer: (rows?: string, more?: boolean) => Promise<void> }[] = [];
  const list = new PagedList<string>(
    (page) =>
      new Promise<PageOf<string> | undefined>((resolve) => {
        asked.push({
          page,
          answer: async (rows, more = true) => {
            resolve(rows === undefined ? undefined : { items: [...rows], more });
            await new Promise((done) => setTimeout(done));
          },
        });
      }),
    options,
  );
  const seen = () => `${list.items.join('')} ${list.state}`;
  return { list, asked, seen };
}

test('pages are loaded one after another', async () => {
  const { list, asked, seen } = server();
  list.reload();
  list.loadMore();
  await asked[0]!.answer('ab');
  list.loadMore();
  list.loadMore();
  expect(seen()).toBe('ab loading');
  await asked[1]!.answer('cd', false);
  await list.loadMore();
  expect(seen()).toBe('abcd noMore');
  expect(asked.map(({ page }) => page)).toEqual([1, 2]);
});

test('a failed page is loaded again', async () => {
  const { list, asked, seen } = server();
  list.reload();
  await asked[0]!.answer('ab');
  list.loadMore();
  await asked[1]!.answer();
  expect(seen()).toBe('ab failed');
  list.loadMore();
  await asked[2]!.answer('cd');
  expect(asked.map(({ page }) => page)).toEqual([1, 2, 2]);
  expect(seen()).toBe('abcd more');
});

test('a reload ignores the responses to earlier requests', async () => {
  const { list, asked, seen } = server();
  list.reload();
  await asked[0]!.answer('ab');
  list.loadMore();
  list.reload();
  list.reload();
  await asked[1]!.answer('cd');
  await asked[3]!.answer('xy');
  await asked[2]!.answer('old');
  expect(seen()).toBe('xy more');
  list.loadMore();
  expect(asked[4]!.page).toBe(2);
});

/** Creates a list that has loaded the pages "ab" and "cd" and is being refreshed. */
async function changed() {
  const all = server({ id: (row: string) => row });
  const { list, asked } = all;
  list.reload();
  await asked[0]!.answer('ab');
  list.loadMore();
  await asked[1]!.answer('cd');
  let isOver = false;
  // `refresh` is called twice to test that the pages are still loaded only once.
  list.refresh();
  list.refresh().then(() => {
    isOver = true;
  });
  await new Promise((done) => setTimeout(done));
  return { ...all, isOver: () => isOver };
}

test('a refresh shows the new rows once all pages have loaded', async () => {
  const { list, asked, seen, isOver } = await changed();
  const { scrollMark } = list;
  expect(asked.slice(2).map(({ page }) => page)).toEqual([1, 2]);
  await asked[3]!.answer('dx');
  expect([seen(), isOver()]).toEqual(['abcd loading', false]);
  await asked[2]!.answer('bc');
  expect([seen(), isOver()]).toEqual(['bcdx more', true]);
  expect(list.scrollMark).toBe(scrollMark);
  list.loadMore();
  expect(asked[4]!.page).toBe(3);
});

test('a refresh can make a list shorter', async () => {
  const { asked, seen } = await changed();
  await asked[3]!.answer();
  await asked[2]!.answer('a', false);
  expect(seen()).toBe('a noMore');
});

test('after a failed refresh, loading more rows reloads all pages', async () => {
  const { list, asked, seen, isOver } = await changed();
  await asked[2]!.answer('bc');
  await asked[3]!.answer();
  expect([seen(), isOver()]).toEqual(['abcd failed', true]);
  list.loadMore();
  expect(asked.slice(4).map(({ page }) => page)).toEqual([1, 2]);
});

test('a refresh ends when the latest request has ended', async () => {
  const { list, asked, seen, isOver } = await changed();
  list.reload({ fromFirst: true });
  await asked[2]!.answer('bc');
  await asked[3]!.answer('dx');
  expect([seen(), isOver()]).toEqual(['abcd loading', false]);
  list.refresh();
  await new Promise((done) => setTimeout(done));
  expect(asked.slice(4).map(({ page }) => page)).toEqual([1, 1]);
  await asked[5]!.answer('dc');
  expect([seen(), isOver()]).toEqual(['dc more', true]);
});

test('an empty list counts as not loaded while it is refreshed', async () => {
  const { list, asked } = server();
  list.reload();
  await asked[0]!.answer('', false);
  expect(list.isAwaitingRows).toBe(false);
  list.refresh();
  expect(list.isAwaitingRows).toBe(true);
  await new Promise((done) => setTimeout(done));
  await asked[1]!.answer('a', false);
  expect(list.isAwaitingRows).toBe(false);
});

test('an exception counts as a failed load', async () => {
  const errors = vi.spyOn(console, 'error').mockImplementation(() => {});
  const list = new PagedList(() => Promise.reject(new Error('unreadable')));
  await list.reload();
  expect(list.state).toBe('failed');
  expect(errors).toHaveBeenCalled();
  errors.mockRestore();
});

test('after a failed reload, loading more rows reloads all pages', async () => {
  const { list, asked, seen } = server();
  list.reload();
  await asked[0]!.answer();
  list.loadMore();
  await asked[1]!.answer('ab');
  expect(seen()).toBe('ab more');
  list.loadMore();
  await asked[2]!.answer('cd');
  list.reload();
  await asked[3]!.answer();
  expect(seen()).toBe('abcd failed');
  list.loadMore();
  expect(asked.map(({ page }) => page)).toEqual([1, 1, 2, 1, 1, 2]);
});

test('duplicate and removed rows are not shown', async () => {
  const { list, asked, seen } = server({ id: (row: string) => row });
  list.reload();
  await asked[0]!.answer('abc');
  list.loadMore();
  list.remove((row) => row === 'b' || row === 'd');
  await asked[1]!.answer('cde');
  expect(seen()).toBe('ace more');
});

test('equal rows without an id are merged only where two pages overlap', async () => {
  const { list, asked, seen } = server();
  list.reload();
  await asked[0]!.answer('abb');
  list.loadMore();
  await asked[1]!.answer('bcc');
  expect(seen()).toBe('abbcc more');
  list.refresh();
  await new Promise((done) => setTimeout(done));
  await asked[2]!.answer('xab');
  await asked[3]!.answer('bbc');
  expect(seen()).toBe('xabbc more');
  list.loadMore();
  await asked[4]!.answer('abxa');
  expect(seen()).toBe('xabbcabxa more');
});

test('a list in a new sort order scrolls to its first row once it has loaded', async () => {
  const { list, asked } = server();
  const { scrollMark } = list;
  list.reload();
  await asked[0]!.answer('ab');
  list.reload({ fromFirst: true });
  await asked[1]!.answer();
  expect(list.scrollMark).toBe(scrollMark);
  list.loadMore();
  await asked[2]!.answer('ba');
  const second = list.scrollMark;
  expect(second).not.toBe(scrollMark);
  list.reload();
  await asked[3]!.answer('ba');
  expect(list.scrollMark).toBe(second);
});

test('rows of the previous kind disappear even if the new ones fail to load', async () => {
  const { list, asked, seen } = server();
  list.reload();
  await asked[0]!.answer('ab');
  list.reload({ otherKind: true });
  list.reload();
  expect(seen()).toBe('ab loading');
  await asked[2]!.answer();
  expect(seen()).toBe(' failed');
  list.reload();
  await asked[3]!.answer('xy');
  list.loadMore();
  await asked[4]!.answer();
  expect(seen()).toBe('xy failed');
});
