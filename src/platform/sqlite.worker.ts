import sqlite3InitModule, {
  type Database,
  type SAHPoolUtil,
  type Sqlite3Static,
} from '@sqlite.org/sqlite-wasm';
import wasm from '@sqlite.org/sqlite-wasm/sqlite3.wasm?url';
import type { Answer, Order, SqlValue } from './sqlite';

/** One use of a file, from "open" to "close". No other view of the module can access the file in between. */
interface Use {
  database?: Database;
  isBroken: boolean;
  end(): Promise<void>;
}

let sqlite: Promise<Sqlite3Static> | undefined;
const pools = new Map<string, SAHPoolUtil>();
const uses = new Map<string, Use>();

// The library has no option for the address of its binary, but reads it from here when it starts.
const settings = globalThis as unknown as { sqlite3InitModuleState: { wasmFilename: string } };
settings.sqlite3InitModuleState.wasmFilename = wasm;
// Otherwise the library would warn at each start about a type of storage that isn't used here.
Object.assign(globalThis, { sqlite3ApiConfig: { warn() {} } });

// If the binary can't be loaded, the library only leaves a rejected promise. Thrown here, the error reaches the page.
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
    // In this type of storage, every rollback journal seems to be still in use, so SQLite wouldn't roll back after a
    // view was killed while writing. A write-ahead log avoids this; without shared memory, it needs exclusive
    // locking.
    execute(use, 'PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL');
  } catch (error) {
    await use.end().catch(() => {});
    throw error;
  }
  uses.set(file, use);
}

/** Locks the file for all other views of the module. If this view is killed, the browser releases the lock. */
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
  // A view that was killed while it created the pool may have left one without room for the write-ahead log.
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

/** Returns whether the file is damaged: the low byte of the code is SQLITE_CORRUPT or SQLITE_NOTADB. */
const tellsDamage = (error: unknown) =>
  [11, 26].includes((error as { resultCode?: number }).resultCode! & 255);
