import { follow } from '@/common/changes/follow';
import { WalletEvent } from '@/core/events/WalletEvent';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pageStack } from '@/toolkit/pageStack';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { followAccount } from '../common/loadUserIndex';
import { AccountRecords, accountRecords, granted, received, spent } from './AccountRecords';
import { ChargePage } from './ChargePage';
import { TotalIncomePage } from './TotalIncomePage';

interface MyAccountPageProps {
  /**
   * The records to show first: 0 for allowances such as a holiday bonus, 1 for other money received, 2 for money spent.
   * Merchants have no tab for allowances.
   */
  currentTab: number;
  isStore: boolean;
}

/** The account page, with the balance and its history. */
export const MyAccountPage = view(() => new MyAccountPageState());

class MyAccountPageState extends ViewState<MyAccountPageProps> {
  private types!: { type: number; label: string }[];
  private lists!: ReturnType<typeof accountRecords>[];
  private tabs!: TabController;

  override initState() {
    const { currentTab, isStore } = this.props;
    this.types = isStore
      ? [
          { type: received, label: '获取记录' },
          { type: spent, label: '提现记录' },
        ]
      : [
          { type: granted, label: '发放记录' },
          { type: received, label: '获取记录' },
          { type: spent, label: '消费记录' },
        ];
    this.tabs = new TabController(this.types.length, isStore ? Math.max(currentTab - 1, 0) : currentTab);
    this.lists = this.types.map(({ type }) => accountRecords(type));
    followAccount(this, this.lists);
    for (const list of this.lists) list.reload();
    follow(this, WalletEvent, this.lists.at(-1)!, ({ kind }) => kind === 'bill' || kind === 'withdrawal');
  }

  private async withdraw() {
    const wanted = await pageStack.push(<ChargePage />).closed;
    if (wanted !== 'withdrawals') return;
    this.tabs.jumpTo(this.tabs.count - 1);
    // Hide the old list while it reloads. It doesn't contain the new withdrawal, so the merchant might think that the
    // withdrawal has failed.
    this.lists.at(-1)!.reload({ clear: true });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="我的账户" />}
        body={
          <div class="flex h-full flex-col gap-2.5 p-2.5 pb-0">
            {this.balance()}
            <div class="flex min-h-0 grow flex-col rounded-t-[10px] bg-WhiteColor">
              <TabStrip
                controller={this.tabs}
                labels={this.types.map(({ label }) => label)}
                class="h-12 shrink-0"
                tabClass="text-[15px] aria-selected:font-bold aria-selected:text-action"
                markClass={RoundUnderlineTabIndicator}
              />
              <TabPages
                controller={this.tabs}
                class="min-h-0 grow"
                page={(index) => (
                  <AccountRecords list={this.lists[index]!} isSpending={this.types[index]!.type === spent} />
                )}
              />
            </div>
          </div>
        }
      />
    );
  }

  private balance() {
    const account = HomeUserIndexRequest.mCurrentUserModel;
    return (
      <div class="flex shrink-0 flex-wrap items-end justify-between gap-3 rounded-[10px] bg-linear-to-r from-action to-[#3d8dff] p-5 text-white">
        <div>
          <div class="text-[13px]">钱包余额</div>
          <div class="mt-1 text-[30px] leading-tight font-bold break-all">
            {HomeUserIndexRequest.amountText('user_money')}
          </div>
        </div>
        {account?.isMerchant && (
          <div class="flex gap-2.5">
            <BalanceButton text="统计" onTap={() => pageStack.push(<TotalIncomePage />)} />
            <BalanceButton text="提现" onTap={() => this.withdraw()} />
          </div>
        )}
      </div>
    );
  }
}

const BalanceButton = ({ text, onTap }: { text: string; onTap: () => void }) => (
  <Tappable class="-my-2 py-2 text-[13px]" onTap={() => onTap()}>
    <div class="rounded-full bg-white px-4 py-1 text-action">{text}</div>
  </Tappable>
);
