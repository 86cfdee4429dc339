import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { ViewState, view } from '@/toolkit/view';
import { UserAccountLogRequest } from '../api/walletRequests';
import type { AccountLogEntry } from '../models/UserAccountLogModel';
import { RecordRow, RecordTime } from './RecordRow';

/**
 * The mall's numbers for the types of account records. `granted` stands for allowances such as a holiday bonus, and
 * `received` for all other money received, such as refunds. For a merchant, the `spent` records are withdrawals.
 */
export const granted = 3;
export const received = 0;
export const spent = 1;

/**
 * Returns the list of account records of one type. The list's `about` is the total that the user has saved through
 * discounts.
 */
export const accountRecords = (type: number) =>
  mallList(() => new UserAccountLogRequest({ type }), {
    id: (entry) => entry.log_sn ?? entry,
    toast: 'error',
    covers: 'nothing',
  });

interface AccountRecordsProps {
  list: ReturnType<typeof accountRecords>;
  isSpending: boolean;
}

export const AccountRecords = view(() => new AccountRecordsState());

class AccountRecordsState extends ViewState<AccountRecordsProps> {
  private hasFailed = false;

  override initState() {
    const { list } = this.props;
    this.own(list.listen(() => this.setState(() => (this.hasFailed ||= list.state === 'failed'))));
  }

  build() {
    const { list, isSpending } = this.props;
    const row = isSpending ? spendingRow : incomeRow;
    return (
      <div class="flex h-full flex-col">
        {isSpending && (
          <div class="flex shrink-0 items-center gap-1.5 bg-[#ff0000]/5 px-[15px] py-2 text-[13px] text-TextRedColor">
            <AssetImage src={R.assetsImagesOrluneIconGoldCon} class="size-5" />
            <div>
              累计已省 <b>{list.about ?? (this.hasFailed && !list.page ? '--' : '0.00')}</b>元
            </div>
          </div>
        )}
        <RowsView class="min-h-0 grow" list={list} header={null} row={row} waiting={<WaitingView />} />
      </div>
    );
  }
}

const incomeRow = ({ log_sn, time, type, money = '' }: AccountLogEntry) => (
  <div key={log_sn} class="border-b border-hairline">
    <RecordRow amount={`+ ${money}`}>
      <RecordTime>{time}</RecordTime>
      {type}
    </RecordRow>
  </div>
);

const spendingRow = ({ log_sn, time, type, money, discount_price, status }: AccountLogEntry) => {
  const amount = (
    <div class="text-right text-TextRedColor">
      {money}
      {status && <div class="text-xs font-normal text-TextHintColor">{status}</div>}
    </div>
  );
  return (
    <div key={log_sn} class="border-b border-hairline">
      <RecordRow amount={amount}>
        <RecordTime>{time}</RecordTime>
        <div class="min-h-[1lh]">{type}</div>
        {discount_price && discount_price !== '0.00' && (
          <div class="text-xs text-TextRedColor">已优惠：{discount_price}元</div>
        )}
      </RecordRow>
    </div>
  );
};
