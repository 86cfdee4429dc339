import { amountText } from '@/kit/amountText';
import { S } from '@/texts/S';
import { MyValueCardDialog } from './MyValueCardDialog';
import type { ValueCardLogModel } from './ValueCardLogModel';
import type { ValueCardModel } from './ValueCardModel';

/** Opens a dialog with the payments, refunds and top-ups of a prepaid card. */
export const showValueCardLog = ({ value_card_sn }: ValueCardModel, log: ValueCardLogModel[]) =>
  MyValueCardDialog.show({
    isCloseTapOnBlank: true,
    title: S.value_card,
    insertView: (
      <div class="px-[15px] text-sm">
        <div>ID.{value_card_sn}</div>
        <div class="my-2.5">{S.expenses_record}:</div>
        {log.map((entry, index) => (
          <LogRow key={index} entry={entry} />
        ))}
        {!log.length && (
          <div class="flex min-h-[70px] items-center justify-center">{S.value_card_no_expenses_record}</div>
        )}
      </div>
    ),
    cancelTitle: S.i_know,
  });

const kinds: Record<string, { sign: string; color: string }> = {
  buy: { sign: '-', color: 'text-RedColor' },
  refund: { sign: '+', color: 'text-WXGreenColor' },
  recharge: { sign: '+', color: 'text-ValueOrangeColor' },
};

function LogRow({ entry }: { entry: ValueCardLogModel }) {
  const { type, order_sn, change_amount, formatted_record_time } = entry;
  const { sign, color } = kinds[type] ?? { sign: '', color: 'text-TextHintColor' };
  const title = type === 'recharge' ? S.recharge : type in kinds ? `${S.order}:${order_sn}` : '';
  return (
    <div class="flex min-h-[50px] flex-col justify-center">
      <div class="flex items-baseline justify-between gap-2">
        <span class="min-w-0 truncate">{title}</span>
        <span class={`font-bold in-data-[look=night]:brightness-180 ${color}`}>
          {sign}
          {amountText(change_amount)}
        </span>
      </div>
      <div class="text-xs text-TextHintColor">{formatted_record_time}</div>
    </div>
  );
}
