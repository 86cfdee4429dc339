import { S } from '@/texts/S';
import { Tappable } from '@/toolkit/Tappable';
import type { UserAccountRecordModel } from './UserAccountRecordModel';

interface ZelvoRecordListItemCellViewProps {
  record: UserAccountRecordModel;
  /** The heading above this record, if it is the first record of its month. */
  month?: string;
  onTap: () => void;
}

/** A list row for a top-up or a withdrawal. */
export function ZelvoRecordListItemCellView({ record, month, onTap }: ZelvoRecordListItemCellViewProps) {
  const { type, type_lable, amount, add_time, is_paid, pay_status } = record;
  const isWithdrawal = type === 'raply';
  return (
    <>
      {month && <div class="px-2.5 text-sm leading-[30px] text-TextBlackColor">{month}</div>}
      <Tappable class="bg-WhiteColor pl-[15px]" onTap={onTap}>
        <div class="border-b border-hairline py-2.5 pr-2.5">
          <div class="flex items-baseline justify-between gap-3">
            <span class="truncate">{type_lable}</span>
            <span
              class={`shrink-0 text-lg ${isWithdrawal ? 'text-TextBlackColor' : 'text-ValueOrangeColor'}`}
            >
              {isWithdrawal ? amount : `+${amount}`}
            </span>
          </div>
          <div class="flex justify-between gap-3 text-sm text-TextHintColor">
            <span class="truncate">{add_time}</span>
            <span class="shrink-0">{is_paid === '0' ? S.processing : pay_status}</span>
          </div>
        </div>
      </Tappable>
    </>
  );
}
