import sqlite3InitModule, {
  type Database,
  type SAHPoolUtil,
  type Sqlite3Static,
} from '@sqlite.org/sqlite-wasm';
import wasm from '@sqlite.org/sqlite-wasm/sqlite3.wasm?url';
import type { Answer, Order, SqlValue } from './sqlite';

/** An open database file. Until it is closed, no other web view with the module can open it. */
interface Use {
  database?: Database;
  isBroken: boolean;
  end(): Promise<void>;
}

let sqlite: Promise<Sqlite3Static> | undefined;
const pools = new Map<string, SAHPoolUtil>();
const uses = new Map<string, Use>();

// The SQLite library reads the address of its WASM file from this global object when it starts.
const settings = globalThis as unknown as { sqlite3InitModuleState: { wasmFilename: string } };
settings.sqlite3InitModuleState.wasmFilename = wasm;
// Without this, the library would log a warning at each start about a type of storage that isn't used here.
Object.assign(globalThis, { sqlite3ApiConfig: { warn() {} } });

// If the WASM file can't be loaded, the library causes only an unhandled rejection. Throwing the error again here also
// triggers the worker's `onerror` in the page.
addEventListener('unhandledrejection', ({ reason }) => {
  throw reason;
});

addEventListener('message', async ({ data: order }: MessageEvent<Order>) => {
  try {
    postMessage({ id: order.id, result: await carryOut(order) } satisfies Answer);
  } catch (error) {
    const text = error instanceof Error ? error.message : String(error);
    postMessage({ id: order.id, error: text, isBroken: tellsDamage(error) } satisfies Answer);
  }
});

async function carryOut(order: Order) {
  if (order.step === 'open') return open(order.file);
  const use = uses.get(order.file)!;
  if (order.step === 'execute') return execute(use, order.sql, order.args);
  uses.delete(order.file);
  await use.end();
}

async function open(file: string) {
  const unlock = await lock(file);
  const use: Use = {
    isBroken: false,
    async end() {
      try {
        use.database?.close();
        const pool = pools.get(file);
        if (use.isBroken) await pool?.wipeFiles();
        pool?.pauseVfs();
      } finally {
        unlock();
      }
    },
  };
  try {
    const pool = await openPool(file);
    use.database = new pool.OpfsSAHPoolDb(`/${file}`);
    // Use a write-ahead log, because SQLite must be able to roll back after a web view was killed during a transaction.
    // A rollback journal doesn't work, because SQLite considers every journal in this type of storage to be still in
    // use. The write-ahead log needs exclusive locking, because there is no shared memory.
    execute(use, 'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL');
  } catch (error) {
    await use.end().catch(() => {});
    throw error;
  }
  uses.set(file, use);
}

/** Waits until no other web view uses the file, then locks it. If this web view is killed, the lock is released. */
function lock(file: string) {
  return new Promise<() => void>((resolve, reject) => {
    navigator.locks
      .request(`sqlite ${file}`, () => new Promise<void>((unlock) => resolve(unlock)))
      .catch(reject);
  });
}

async function openPool(file: string) {
  let pool = pools.get(file);
  if (pool) await pool.unpauseVfs();
  else {
    sqlite ??= sqlite3InitModule();
    const options = { name: file, initialCapacity: 2, forceReinitIfPreviouslyFailed: true };
    pool = await (await sqlite).installOpfsSAHPoolVfs(options);
    pools.set(file, pool);
  }
  // The pool consists of two files that are created in advance: one for the database, and one for the write-ahead log.
  // If a web view was killed while it created the pool, a file might be missing, so add it.
  await pool.reserveMinimumCapacity(2);
  return pool;
}

function execute(use: Use, sql: string, args?: SqlValue[]) {
  const database = use.database!;
  try {
    const rows = database.exec({ sql, bind: args, rowMode: 'object', returnValue: 'resultRows' });
    return { rows, changes: database.changes(), lastId: database.selectValue('SELECT last_insert_rowid()') };
  } catch (error) {
    use.isBroken ||= tellsDamage(error);
    throw error;
  }
}

/** Returns whether the error means that the file is damaged: its code is SQLITE_CORRUPT (11) or SQLITE_NOTADB (26). */
const tellsDamage = (error: unknown) =>
  [11, 26].includes((error as { resultCode?: number }).resultCode! & 255);
