import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoRechargeRecordCellPage, ZelvoWithdrawRecordCellPage } from './recordLists';

interface ZelvoApplicationRecordPageProps {
  /** Whether the withdrawals tab is selected first. By default, the top-ups tab is selected. */
  showsWithdrawals?: boolean;
}

/** A page with two tabs: the shopper's top-ups and their withdrawals. */
export const ZelvoApplicationRecordPage = view(() => new ZelvoApplicationRecordPageState());

class ZelvoApplicationRecordPageState extends ViewState<ZelvoApplicationRecordPageProps> {
  private tabs!: TabController;

  override initState() {
    this.tabs = new TabController(2, this.props.showsWithdrawals ? 1 : 0);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString={S.application_record}
            bottom={
              <TabStrip
                controller={this.tabs}
                labels={[S.recharge, S.withdraw]}
                class="h-12"
                tabClass="text-[15px] text-TextBlackColor aria-selected:text-ThemeColor"
                markClass="h-[3px] w-full bg-ThemeColor"
              />
            }
          />
        }
        body={
          <TabPages
            controller={this.tabs}
            page={(index) => (index ? <ZelvoWithdrawRecordCellPage /> : <ZelvoRechargeRecordCellPage />)}
          />
        }
      />
    );
  }
}
