import { id, int, keys, lenientRecord, text } from '@/models/record';
import { inHistory } from './historyFile';

const table =
  'OLBrowseHistoryTable_Date (goodsId INTEGER PRIMARY KEY,date INTEGER,name TEXT,price TEXT,img TEXT)';

export class ZelvoBrowseHistoryModel extends lenientRecord({
  goodsId: id,
  ...keys(text, 'name price img'),
  date: int,
}) {}

/** The products that the shopper has viewed on this phone. This list isn't used yet, so nothing is added to it. */
export const ZelvoBrowseHistoryDBhelper = {
  read: () =>
    inHistory<ZelvoBrowseHistoryModel[]>(table, [], async ({ rows }) => {
      const found = await rows(
        'SELECT goodsId, name, price, img, date FROM OLBrowseHistoryTable_Date ORDER BY date DESC',
      );
      return found.map((row) => ZelvoBrowseHistoryModel.fromJson(row));
    }),

  clear: () =>
    inHistory(table, false, async ({ run }) => {
      await run('DELETE FROM OLBrowseHistoryTable_Date');
      return true;
    }),
};
