import type { Statements } from '@/platform/sqlite';

/** One promise for all who ask at once: they work in their order. */
let sqlite: Promise<typeof import('@/platform/sqlite')> | undefined;

/**
 * Works on a table of the history file as one unit, and makes the table where it is missing.
 * A device that can't keep a file has no history; that must not disturb a page.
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
