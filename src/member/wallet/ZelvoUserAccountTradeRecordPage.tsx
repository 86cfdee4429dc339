import { mallList } from '@/common/mallList';
import { followUser } from '@/common/onOtherUser';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { FailedView } from '@/kit/FailedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { Period } from './PeriodChoice';
import { UserAccountTradeRecordRequest, UserAccountTradeRecordTotalRequest } from './tradeRecordRequests';
import { ZelvoTradeRecoedManager } from './ZelvoTradeRecoedManager';
import { ZelvoTradeRecordCellView } from './ZelvoTradeRecordCellView';
import { ZelvoUserAccountDatePickerPage } from './ZelvoUserAccountDatePickerPage';

/** The account statement, with all transactions and the totals of each month. */
export const ZelvoUserAccountTradeRecordPage = view(() => new ZelvoUserAccountTradeRecordPageState());

class ZelvoUserAccountTradeRecordPageState extends ViewState {
  private manager = ZelvoTradeRecoedManager.shared;
  private period: Period = [];
  private records = mallList(() => new UserAccountTradeRecordRequest(this.asked), { failure: '请求失败' });
  private totals = mallList(() => new UserAccountTradeRecordTotalRequest(this.asked), {
    covers: 'nothing',
    failure: null,
  });

  override initState() {
    this.records.items = this.manager.tradeList;
    this.totals.items = this.manager.totalList;
    this.own(this.totals.listen(() => this.merge()));
    this.own(
      this.records.listen(() => {
        this.merge();
        this.completeTotals();
      }),
    );
    // If another user signs in, `RowsView` reloads only the transactions. So reload the totals here, too.
    followUser(this, { reload: (options) => this.load(options) });
    this.load();
  }

  /** Drops filtered transactions, because the next visit would show them as the complete statement. */
  override dispose() {
    if (this.period.length) this.manager.init([], []);
  }

  private get asked() {
    const [start_date, end_date] = this.period;
    return { token: ZelvoBaseApp.getToken(), start_date, end_date };
  }

  private load(options?: { quiet?: boolean; clear?: boolean }) {
    this.totals.reload(options).then(() => this.completeTotals());
    return this.records.reload(options);
  }

  private merge() {
    this.setState(() => this.manager.init(this.records.items, this.totals.items));
  }

  /**
   * Loads more pages of totals until there are totals for the oldest transaction, or until a page contains nothing new.
   */
  private async completeTotals() {
    const { manager, totals } = this;
    for (let known = -1; known < totals.items.length && !manager.checkDataIsSync(); ) {
      known = totals.items.length;
      await totals.loadMore();
    }
  }

  private filter(period: Period) {
    if (String(period) === String(this.period) && !this.records.hasFailedRows) return;
    this.period = period;
    this.load({ clear: true });
  }

  build() {
    const choosePeriod = () =>
      pageStack.push(
        <ZelvoUserAccountDatePickerPage period={this.period} onSelect={(period) => this.filter(period)} />,
      );
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString={S.account_details}
            actions={
              <Tappable class="flex items-center gap-1 p-[15px] text-sm" onTap={choosePeriod}>
                <AssetImage src={ZelvoThemeAssets.usePictures('icon_date_picker')} class="size-[15px]" />
                {S.filter}
              </Tappable>
            }
          />
        }
        body={
          <RowsView
            class="h-full"
            list={this.records}
            footer={listMoreFooter}
            onRefresh={() => this.load({ quiet: true })}
            row={(_, index) => (
              <ZelvoTradeRecordCellView
                key={index}
                row={this.manager.localList[index]!}
                days={this.period.join(` ${S.to} `)}
              />
            )}
            empty={<ZelvoNoDataView text={S.no_records} />}
            failed={<FailedView again={() => this.load()} />}
          />
        }
      />
    );
  }
}
