import { int, strictRecord, text } from '@/models/record';
import { inHistory } from './historyFile';

const table = 'OLGoodsSearchHistoryTable_Date (keyWord TEXT,date INTEGER)';

export class GoodsSearchHistoryModel extends strictRecord({ keyWord: text, date: int }) {}

/** The shopper's search history, with one row for each keyword. */
export const SearchHistoryDBhelper = {
  save: ({ keyWord = null, date = null }: { keyWord?: string | null; date?: number | null }) =>
    inHistory(table, false, async ({ run }) => {
      const update = 'UPDATE OLGoodsSearchHistoryTable_Date SET date = ? WHERE keyWord = ?';
      if ((await run(update, [date, keyWord])).changes === 0)
        await run('INSERT INTO OLGoodsSearchHistoryTable_Date (date, keyWord) VALUES (?, ?)', [
          date,
          keyWord,
        ]);
      return true;
    }),

  read: () =>
    inHistory<GoodsSearchHistoryModel[]>(table, [], async ({ rows }) => {
      const found = await rows('SELECT keyWord, date FROM OLGoodsSearchHistoryTable_Date ORDER BY date DESC');
      return found.map((row) => GoodsSearchHistoryModel.fromJson(row));
    }),

  clear: () =>
    inHistory(table, false, async ({ run }) => {
      await run('DELETE FROM OLGoodsSearchHistoryTable_Date');
      return true;
    }),
};
