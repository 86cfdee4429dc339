import { expect, type Page, type Route, test } from '@playwright/test';

async function open(page: Page) {
  await page.goto('dev/showcase.html#device');
  await page.waitForFunction(() => globalThis.device);
}

test.beforeEach(({ page }) => open(page));

const savedWords = (page: Page) =>
  page.evaluate(async () => (await device.SearchHistoryDBhelper.read()).map((row) => row.keyWord));

test('saved searches are listed newest first, each word once', async ({ page }) => {
  await page.evaluate(async () => {
    const { save } = device.SearchHistoryDBhelper;
    await Promise.all([
      save({ keyWord: 'tea', date: 1 }),
      save({ keyWord: 'Tea', date: 2 }),
      save({ keyWord: 'cup', date: 3 }),
      save({ keyWord: 'tea', date: 4 }),
    ]);
  });
  await open(page);
  expect(await savedWords(page)).toEqual(['tea', 'cup', 'Tea']);

  await page.evaluate(() => device.SearchHistoryDBhelper.clear());
  expect(await savedWords(page)).toEqual([]);
});

test('each history creates its own table in the database that they share', async ({ page }) => {
  const [goods, words] = await page.evaluate(async () => {
    const file = await device.openDatabase('ol_browse_history.db', { version: 1 });
    const before = await device.ZelvoBrowseHistoryDBhelper.read();
    await file.run('INSERT INTO OLBrowseHistoryTable_Date (goodsId, date, name) VALUES (7, 1, ?)', ['cup']);
    await device.SearchHistoryDBhelper.save({ keyWord: 'tea', date: 1 });
    await file.run('DROP TABLE OLGoodsSearchHistoryTable_Date');
    await device.SearchHistoryDBhelper.save({ keyWord: 'pot', date: 1 });
    const goods = await device.ZelvoBrowseHistoryDBhelper.read();
    return [[...before, ...goods.map((row) => row.toJson())], await device.SearchHistoryDBhelper.read()];
  });
  expect(goods).toEqual([{ goodsId: 7, name: 'cup', price: '', img: '', date: 1 }]);
  expect(words).toMatchObject([{ keyWord: 'pot' }]);
});

test('two open views can save searches at the same time', async ({ page, context }) => {
  const other = await context.newPage();
  await open(other);
  const save = (view: Page, name: string) =>
    view.evaluate(async (name) => {
      const saves = Array.from({ length: 15 }, (_, i) =>
        device.SearchHistoryDBhelper.save({ keyWord: i % 5 ? `${name} ${i}` : 'both', date: i }),
      );
      return (await Promise.all(saves)).every(Boolean);
    }, name);
  expect(await Promise.all([save(page, 'one'), save(other, 'two')])).toEqual([true, true]);
  const words = await savedWords(page);
  expect(new Set(words).size).toBe(25);
  expect(words).toHaveLength(25);
});

test('a view that closes during a transaction doesn’t damage the database', async ({ page, context }) => {
  await page.evaluate(async () => {
    const file = await device.openDatabase('shared.db', {
      version: 1,
      onCreate: ({ run }) => run('CREATE TABLE t (id, body)'),
    });
    await file.run('INSERT INTO t VALUES (1, zeroblob(3000000))');
  });
  const other = await context.newPage();
  await open(other);
  await page.evaluate(async () => {
    const file = await device.openDatabase('shared.db', { version: 1 });
    await new Promise<void>((written) => {
      file.transaction(async ({ run }) => {
        await run('PRAGMA cache_size = 1'); // so that part of the change is in the file when the view closes
        await run('UPDATE t SET id = 2, body = randomblob(3000000)');
        await run('INSERT INTO t VALUES (3, randomblob(1000000))');
        written();
        await new Promise(() => {});
      });
    });
  });
  const reading = other.evaluate(async () => {
    const file = await device.openDatabase('shared.db', { version: 1 });
    const rows = await file.rows('SELECT id, length(body) AS size, body = zeroblob(3000000) AS same FROM t');
    return [rows, await file.rows('PRAGMA integrity_check')];
  });
  await page.close();
  expect(await reading).toEqual([[{ id: 1, size: 3000000, same: 1 }], [{ integrity_check: 'ok' }]]);
});

for (const [part, place] of Object.entries({ head: 0, 'first table': 8192 })) {
  test(`a database whose ${part} is damaged is created again`, async ({ page, context }) => {
    const save = (view: Page, keyWord: string) =>
      view.evaluate((keyWord) => device.SearchHistoryDBhelper.save({ keyWord, date: 1 }), keyWord);
    expect(await save(page, 'tea')).toBe(true);
    await page.evaluate(async (place) => {
      const root = await navigator.storage.getDirectory();
      const folder = await root.getDirectoryHandle('.ol_browse_history.db');
      const files = await folder.getDirectoryHandle('.opaque');
      for await (const file of files.values() as AsyncIterable<FileSystemFileHandle>) {
        if ((await file.getFile()).size <= 4096) continue;
        const writer = await file.createWritable({ keepExistingData: true });
        await writer.write({ type: 'write', position: 4096 + place, data: 'damage'.repeat(600) });
        await writer.close();
      }
    }, place);
    const other = await context.newPage();
    await open(other);
    expect(await savedWords(other)).toEqual([]);
    expect(await save(page, 'cup')).toBe(true);
    expect(await save(other, 'pot')).toBe(true);
    expect(await savedWords(page)).toEqual(['cup', 'pot']);
  });
}

test('a long number keeps every digit after a failed transaction', async ({ page }) => {
  const rows = await page.evaluate(async () => {
    const file = await device.openDatabase('numbers.db', {
      version: 1,
      onCreate: ({ run }) => run('CREATE TABLE t (id INTEGER)'),
    });
    await file.run('INSERT INTO t VALUES (?)', [9007199254740993n]);
    await file
      .transaction(async ({ run }) => {
        await run('DELETE FROM t');
        await run('no SQL');
      })
      .catch(() => {});
    return (await file.rows<{ id: bigint }>('SELECT id FROM t')).map(({ id }) => String(id));
  });
  expect(rows).toEqual(['9007199254740993']);
});

const faults: Record<string, [RegExp, (route: Route) => Promise<void>]> = {
  'the phone keeps no files': [
    /sqlite\.worker/,
    async (route) => {
      const script = await route.fetch();
      await route.fulfill({
        response: script,
        body: `${await script.text()}\nFileSystemHandle = undefined;`,
      });
    },
  ],
  'SQLite can not be loaded': [/sqlite3.*wasm/, (route) => route.abort()],
};

for (const [fault, [address, meet]] of Object.entries(faults)) {
  test(`when ${fault}, the search history is empty`, async ({ page, context }) => {
    const save = () =>
      page.evaluate(() => device.SearchHistoryDBhelper.save({ keyWord: 'tea', date: Date.now() }));
    await context.route(address, meet);
    expect(await save()).toBe(false);
    expect(await savedWords(page)).toEqual([]);
    await context.unroute(address);
    await page.reload();
    await page.waitForFunction(() => globalThis.device);
    expect(await save()).toBe(true);
  });
}

test('without the native app, credentials are stored encrypted', async ({ page }) => {
  await page.evaluate(() => device.browserCredentials.write('Token', 'a secret'));
  await open(page);
  expect(await page.evaluate(() => device.browserCredentials.read('Token'))).toBe('a secret');
  const stored = await page.evaluate(async () => {
    const opening = indexedDB.open('credentials');
    await new Promise((resolve) => (opening.onsuccess = resolve));
    const reading = opening.result.transaction('entries').objectStore('entries').getAll();
    await new Promise((resolve) => (reading.onsuccess = resolve));
    const key = reading.result.find((entry) => entry instanceof CryptoKey) as CryptoKey;
    const entry = reading.result.find((entry) => entry.secret);
    return { readable: key.extractable, text: new TextDecoder().decode(entry.secret) };
  });
  expect(stored.readable).toBe(false);
  expect(stored.text).not.toContain('secret');
  await page.evaluate(() => device.browserCredentials.delete('Token'));
  expect(await page.evaluate(() => device.browserCredentials.read('Token'))).toBeUndefined();
});
