import { dayText } from '@/common/dayText';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { EmptyView } from '@/locallife/common/EmptyView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { SellerOrderFictitiousRequest } from '../api/walletRequests';
import { AmountCard } from './AmountCard';
import { DatePicker } from './DatePicker';
import { RecordCardRow, RecordTime } from './RecordRow';

/** The page that shows a merchant's income between two dates. */
export const TotalIncomePage = view(() => new TotalIncomePageState());

class TotalIncomePageState extends ViewState {
  private start = new Date();
  private end = new Date();
  private orders = mallList(
    () =>
      new SellerOrderFictitiousRequest({
        start_time: `${dayText(this.start)} 00:00:00`,
        end_time: `${dayText(this.end)} 23:59:59`,
      }),
    // Show no loading layer, because it would cover the date picker.
    { id: (order) => order.order_sn ?? order, failure: null, opensLogin: true, covers: 'nothing' },
  );

  override initState() {
    this.redrawWith(this.orders);
    this.orders.reload();
  }

  private choose(day: 'start' | 'end') {
    DatePicker.showCupertinoDatePicker((date) => {
      this[day] = date;
      // Clear the list, so that the income from the old dates isn't shown below the new dates.
      this.orders.reload({ clear: true });
    });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="合计收入" />}
        body={
          <RowsView
            class="h-full"
            list={this.orders}
            header={null}
            row={({ order_sn, pay_time, order_amount }, index) => (
              <RecordCardRow index={index} count={this.orders.items.length} amount={order_amount}>
                {order_sn}
                <RecordTime>{pay_time}</RecordTime>
              </RecordCardRow>
            )}
            waiting={<WaitingView />}
            empty={<EmptyView title="暂无内容" />}
          >
            <AmountCard label="合计金额" amount={this.orders.page ? (this.orders.about ?? '0.00') : ''} />
            <div class="mx-2.5 flex items-center justify-center rounded-[10px] bg-WhiteColor text-[15px] text-TextBlackColor">
              <Day label="开始日期" date={this.start} onTap={() => this.choose('start')} />
              至
              <Day label="结束日期" date={this.end} onTap={() => this.choose('end')} />
            </div>
          </RowsView>
        }
      />
    );
  }
}

const Day = ({ label, date, onTap }: { label: string; date: Date; onTap: () => void }) => (
  <Tappable
    class="flex flex-1 items-center justify-center gap-1.5 py-3.5"
    aria-label={`${label} ${dayText(date)}`}
    onTap={() => onTap()}
  >
    <svg viewBox="0 0 24 24" class="size-[18px] fill-none stroke-action stroke-2" stroke-linecap="round">
      <path d="M4 6h16v14H4zM4 10.5h16M8 3.5V8M16 3.5V8" stroke-linejoin="round" />
    </svg>
    {dayText(date)}
  </Tappable>
);
