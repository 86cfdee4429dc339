import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { UserAccountTradeRecordModel } from './UserAccountTradeRecordModel';
import type { UserAccountTradeRecordTotalModel } from './UserAccountTradeRecordTotalModel';

/** A transaction, as the account statement shows it. */
export interface LocalTradeRecordModel {
  recordModel: UserAccountTradeRecordModel;
  /** Whether it is the first of its month. The month's name and totals are shown above it. */
  isHeader: boolean;
  /** Undefined until the totals have loaded. */
  totalModel?: UserAccountTradeRecordTotalModel;
}

let latest: ZelvoTradeRecoedManager | undefined;

/** The rows of the account statement. They are kept, so that the page opens again with what it showed last. */
export class ZelvoTradeRecoedManager {
  /** The statement of the shopper who is signed in. */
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
      // The totals of a range of days have no month, and are shown above the first transaction.
      const totalModel = isHeader ? (sumsOf(month) ?? (index === 0 ? sumsOf('') : undefined)) : undefined;
      return { recordModel, isHeader, totalModel };
    });
  }

  /** Whether the totals reach as far back as the transactions. */
  checkDataIsSync() {
    const last = this.tradeList.at(-1);
    const isOfDays = this.totalList.length === 1 && !this.totalList[0]!.month;
    return !last || isOfDays || this.totalList.some(({ month }) => month === last.month);
  }
}
