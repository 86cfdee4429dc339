import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { UserAccountTradeRecordModel } from './UserAccountTradeRecordModel';
import type { UserAccountTradeRecordTotalModel } from './UserAccountTradeRecordTotalModel';

/** A row of the account statement. */
export interface LocalTradeRecordModel {
  recordModel: UserAccountTradeRecordModel;
  /** True for the first transaction of each month, which is shown below a heading with the month's totals. */
  isHeader: boolean;
  /** The totals of the month. Undefined while the totals are loading, or if `isHeader` is false. */
  totalModel?: UserAccountTradeRecordTotalModel;
}

let latest: ZelvoTradeRecoedManager | undefined;

/**
 * The rows of the account statement. They are kept while the module runs, so that the page can show them immediately
 * when it is opened again.
 */
export class ZelvoTradeRecoedManager {
  /** The account statement of the shopper who is signed in. */
  static get shared() {
    const token = ZelvoBaseApp.getToken();
    if (latest?.token !== token) latest = new ZelvoTradeRecoedManager(token);
    return latest;
  }

  tradeList: UserAccountTradeRecordModel[] = [];
  totalList: UserAccountTradeRecordTotalModel[] = [];
  localList: LocalTradeRecordModel[] = [];

  constructor(private token = '') {}

  init(tradeList: UserAccountTradeRecordModel[], totalList: UserAccountTradeRecordTotalModel[]) {
    this.tradeList = tradeList;
    this.totalList = totalList;
    const sumsOf = (wanted: string) => totalList.findLast(({ month }) => month === wanted);
    this.localList = tradeList.map((recordModel, index) => {
      const { month } = recordModel;
      const isHeader = month !== tradeList[index - 1]?.month;
      // The totals of a range of days have no month. They are shown above the first transaction.
      const totalModel = isHeader ? (sumsOf(month) ?? (index === 0 ? sumsOf('') : undefined)) : undefined;
      return { recordModel, isHeader, totalModel };
    });
  }

  /** Returns whether the totals have loaded for the months of all transactions in the list. */
  checkDataIsSync() {
    const last = this.tradeList.at(-1);
    const isOfDays = this.totalList.length === 1 && !this.totalList[0]!.month;
    return !last || isOfDays || this.totalList.some(({ month }) => month === last.month);
  }
}
