import type { Statements } from '@/platform/sqlite';

/**
 * The import of the SQLite code, while it is in progress. All calls wait for the same import, so that they reach the
 * database in their original order.
 */
let sqlite: Promise<typeof import('@/platform/sqlite')> | undefined;

/**
 * Runs `work` in a transaction on a table in the history database. Creates the table if it doesn't exist. Returns
 * `otherwise` after any error, because pages must also work on phones that can't store the database.
 */
export async function inHistory<T>(
  table: string,
  otherwise: T,
  work: (statements: Statements) => Promise<T>,
): Promise<T> {
  try {
    sqlite ??= import('@/platform/sqlite').finally(() => (sqlite = undefined));
    const { openDatabase } = await sqlite;
    const file = await openDatabase('ol_browse_history.db', { version: 1 });
    return await file.transaction(async (statements) => {
      await statements.run(`CREATE TABLE IF NOT EXISTS ${table}`);
      return work(statements);
    });
  } catch {
    return otherwise;
  }
}
