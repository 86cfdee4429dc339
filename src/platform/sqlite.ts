export type SqlValue = string | number | bigint | boolean | null | Uint8Array;

export interface Statements {
  /** Returns the rows that match the query. Whole numbers above 2^53 are `bigint`, both in `args` and in the rows. */
  rows<T>(sql: string, args?: SqlValue[]): Promise<T[]>;
  run(sql: string, args?: SqlValue[]): Promise<{ changes: number; lastId: number | bigint }>;
}

/** A connection to a database file. Statements run one after another, in the order of the calls. */
export interface Database extends Statements {
  /**
   * Runs `work` in a transaction. `work` must use only `statements`, because any other call would wait forever for the
   * transaction to end.
   */
  transaction<T>(work: (statements: Statements) => Promise<T>): Promise<T>;
}

interface Settings {
  version: number;
  /** Creates the tables in a new file. */
  onCreate?(statements: Statements): Promise<unknown>;
}

export type Order = { id: number; file: string } & (
  | { step: 'open' | 'close' }
  | { step: 'execute'; sql: string; args?: SqlValue[] }
);
type Step<T = Order> = T extends Order ? Omit<T, 'id' | 'file'> : never;
export type Answer = { id: number; result?: unknown; error?: string; isBroken?: boolean };

/** Thrown if the database file was damaged and has been deleted. Opening the file again creates an empty one. */
class BrokenFileError extends Error {}

const connections = new Map<string, Promise<Database>>();

/** Opens a database file in the module's own storage. If the file is already open, returns the existing connection. */
export function openDatabase(name: string, settings: Settings): Promise<Database> {
  let connection = connections.get(name);
  if (!connection) {
    connection = connect(name, settings).catch((error) => {
      if (error instanceof BrokenFileError) return connect(name, settings);
      throw error;
    });
    connections.set(name, connection);
    connection.catch(() => connections.delete(name));
  }
  return connection;
}

async function connect(name: string, { version, onCreate }: Settings) {
  const connection = new Connection(name);
  await connection.transaction(async (statements) => {
    const [file] = await statements.rows<{ user_version: number }>('PRAGMA user_version');
    if (file!.user_version !== 0) return;
    await onCreate?.(statements);
    await statements.run(`PRAGMA user_version = ${version}`);
  });
  return connection;
}

class Connection implements Database {
  private last: Promise<unknown> = Promise.resolve();

  constructor(private file: string) {}

  rows<T>(sql: string, args?: SqlValue[]) {
    return this.use((statements) => statements.rows<T>(sql, args));
  }

  run(sql: string, args?: SqlValue[]) {
    return this.use((statements) => statements.run(sql, args));
  }

  transaction<T>(work: (statements: Statements) => Promise<T>) {
    return this.use(async (statements) => {
      await statements.run('BEGIN IMMEDIATE');
      try {
        const result = await work(statements);
        await statements.run('COMMIT');
        return result;
      } catch (error) {
        // After some errors, SQLite has already rolled back by itself. ROLLBACK then fails, which doesn't matter.
        await statements.run('ROLLBACK').catch(() => {});
        throw error;
      }
    });
  }

  /** Opens the file, runs `work`, and closes the file again, so that other web views running the module can open it. */
  private use<T>(work: (statements: Statements) => Promise<T>): Promise<T> {
    const result = this.last.then(async () => {
      await send(this.file, { step: 'open' });
      try {
        return await work({
          rows: async <R>(sql: string, args?: SqlValue[]) => (await this.execute(sql, args)).rows as R[],
          run: async (sql, args) => {
            const { changes, lastId } = await this.execute(sql, args);
            return { changes, lastId };
          },
        });
      } finally {
        await send(this.file, { step: 'close' });
      }
    });
    this.last = result.catch((error) => {
      if (error instanceof BrokenFileError) connections.delete(this.file);
    });
    return result;
  }

  private execute(sql: string, args?: SqlValue[]) {
    return send(this.file, { step: 'execute', sql, args }) as Promise<{
      rows: unknown[];
      changes: number;
      lastId: number | bigint;
    }>;
  }
}

let worker: Worker | undefined;
let count = 0;
const waiting = new Map<number, { resolve(result: unknown): void; reject(error: Error): void }>();

function send(file: string, step: Step) {
  return new Promise<unknown>((resolve, reject) => {
    worker ??= startWorker();
    const id = ++count;
    waiting.set(id, { resolve, reject });
    worker.postMessage({ id, file, ...step });
  });
}

function startWorker() {
  const started = new Worker(new URL('./sqlite.worker.ts', import.meta.url), { type: 'module' });
  started.onmessage = ({ data }: MessageEvent<Answer>) => {
    const caller = waiting.get(data.id)!;
    waiting.delete(data.id);
    if (data.error === undefined) caller.resolve(data.result);
    else caller.reject(new (data.isBroken ? BrokenFileError : Error)(data.error));
  };
  // This error means that SQLite couldn't be loaded. The next statement starts a new worker, which tries again.
  started.onerror = () => {
    started.terminate();
    worker = undefined;
    for (const caller of waiting.values()) caller.reject(new Error('SQLite could not be loaded'));
    waiting.clear();
  };
  return started;
}
