import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { UserAccountTradeRecordModel } from './UserAccountTradeRecordModel';
import type { UserAccountTradeRecordTotalModel } from './UserAccountTradeRecordTotalModel';

/** A movement of the account as the statement shows it. */
export interface LocalTradeRecordModel {
  recordModel: UserAccountTradeRecordModel;
  /** It is the first of its month, whose name and sums stand above it. */
  isHeader: boolean;
  /** None as long as the mall hasn't told them. */
  totalModel?: UserAccountTradeRecordTotalModel;
}

let latest: ZelvoTradeRecoedManager | undefined;

/** The rows of the account statement. The page opens again with what it showed last. */
export class ZelvoTradeRecoedManager {
  /** Those of the present user. */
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
      // The sums of a span of days belong to no month, and stand above all.
      const totalModel = isHeader ? (sumsOf(month) ?? (index === 0 ? sumsOf('') : undefined)) : undefined;
      return { recordModel, isHeader, totalModel };
    });
  }

  /** Whether the sums reach as far back as the movements. */
  checkDataIsSync() {
    const last = this.tradeList.at(-1);
    const isOfDays = this.totalList.length === 1 && !this.totalList[0]!.month;
    return !last || isOfDays || this.totalList.some(({ month }) => month === last.month);
  }
}
