import type { Statements } from '@/platform/sqlite';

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
    const { openDatabase } = await import('@/platform/sqlite');
    const file = await openDatabase('ol_browse_history.db', { version: 1 });
    return await file.transaction(async (statements) => {
      await statements.run(`CREATE TABLE IF NOT EXISTS ${table}`);
      return work(statements);
    });
  } catch {
    return otherwise;
  }
}
