import { amountText } from '@/kit/amountText';
import { ZelvoDateTimeFormatUtil } from '@/kit/ZelvoDateTimeFormatUtil';
import { S } from '@/texts/S';
import type { LocalTradeRecordModel } from './ZelvoTradeRecoedManager';

interface ZelvoTradeRecordCellViewProps {
  row: LocalTradeRecordModel;
  /** The range of days that the shopper has chosen. */
  days?: string;
}

/**
 * A list row for a transaction. The first row of a month also has a heading with the month's income and expenditure.
 */
export function ZelvoTradeRecordCellView({ row, days }: ZelvoTradeRecordCellViewProps) {
  const { trade_log, last_opreate_time, trade_change_amount, trade_change_type } = row.recordModel;
  const isIncrease = trade_change_type === 'increase';
  return (
    <div class="bg-WhiteColor">
      {row.isHeader && <MonthHeader row={row} days={days} />}
      <div class="ml-[15px] flex min-h-20 items-center justify-between gap-2.5 border-b border-hairline py-2 pr-[15px]">
        <div class="min-w-0">
          <div class="line-clamp-2 text-[15px]">{trade_log}</div>
          <div class="mt-[5px] text-[13px] text-TextHintColor">{last_opreate_time}</div>
        </div>
        <b class={`shrink-0 text-lg ${isIncrease ? 'text-TextRedColor' : 'text-TextBlackColor'}`}>
          {isIncrease ? '+' : '-'}
          {amountText(trade_change_amount)}
        </b>
      </div>
    </div>
  );
}

function MonthHeader({ row: { recordModel, totalModel }, days }: ZelvoTradeRecordCellViewProps) {
  const { month } = recordModel;
  const isThisMonth = month === ZelvoDateTimeFormatUtil.formattedTime(new Date(), 'yyyyMM');
  const isOfDays = totalModel?.month === '';
  return (
    <div class="flex min-h-10 flex-wrap items-center gap-x-1 bg-CommonBGColor px-[15px] py-1 text-xs text-TextHintColor">
      <span class="text-sm text-TextBlackColor">{isOfDays ? days : isThisMonth ? S.this_month : month}</span>
      {totalModel &&
        `（${S.expenditure} ${amountText(totalModel.total_expenditure)}  ${S.income} ${amountText(totalModel.total_income)}）`}
    </div>
  );
}
