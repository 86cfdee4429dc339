import type { ComponentChildren } from 'preact';
import { withLogin } from '@/common/withLogin';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { FormField } from '@/toolkit/FormField';
import { allow } from '@/toolkit/formatters';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { TextController } from '@/toolkit/TextController';

interface AmountFormProps {
  wayLabel: string;
  /** The payment method or, for a withdrawal, the person who receives the money. */
  way: ComponentChildren;
  /**
   * Called when the shopper taps the row with the payment method or recipient. Without `onTapWay`, the row has no
   * arrow.
   */
  onTapWay?: () => void;
  amountLabel: string;
  hint: string;
  amount: TextController;
  /** Text below the amount: the account that is topped up, or the balance that the shopper can withdraw. */
  account: ComponentChildren;
  submit: string;
  onSubmit: () => void;
}

/** The form for topping up the balance or withdrawing money. */
export function AmountForm(props: AmountFormProps) {
  const { wayLabel, way, onTapWay, amountLabel, hint, amount, account, submit, onSubmit } = props;
  // After a withdrawal, the page resets the amount to 0. Clear the field when the shopper taps it to type a new amount.
  const clearZero = () => {
    if (amount.text === '0') amount.text = '';
  };
  const send = () => {
    amount.text = amount.text.replace(/^0+(?=\d)/, '');
    withLogin(onSubmit);
  };
  return (
    <ScrollView class="h-full">
      <div class="m-2.5 overflow-hidden rounded-lg bg-WhiteColor">
        <Tappable class="border-b border-hairline pl-[15px]" onTap={onTapWay}>
          <ZelvoRow class={`min-h-20 py-2.5 ${onTapWay ? '' : 'pr-[15px]'}`} isShowRightArrow={!!onTapWay}>
            <div class="flex grow flex-wrap items-center gap-x-3 gap-y-1">
              <span class="text-[15px] text-TextBlackColor">{wayLabel}</span>
              <div class="min-w-[150px] flex-1 text-sm">{way}</div>
            </div>
          </ZelvoRow>
        </Tappable>
        <div class="px-[15px] py-5">
          <label class="block" onFocusIn={clearZero}>
            <span class="text-[15px] text-TextBlackColor">{amountLabel}</span>
            <span class="mt-2.5 flex items-center border-b border-hairline text-TextBlackColor">
              <b class="text-[30px]">￥</b>
              <FormField
                class="h-14 text-base text-ellipsis placeholder:text-[13px]"
                controller={amount}
                keyboard="decimal"
                formatters={[allow(/[0-9.]/)]}
                hint={hint}
              />
            </span>
          </label>
          <div class="pt-3 pb-8 text-sm">{account}</div>
          <ZelvoGradientButton class="h-[50px]" text={submit} onTap={send} />
        </div>
      </div>
    </ScrollView>
  );
}
