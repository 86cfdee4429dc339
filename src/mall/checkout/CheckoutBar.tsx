import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoText } from '@/kit/ZelvoText';

interface CheckoutBarProps {
  label?: string;
  amount: string;
  submitText: string;
  onSubmit: () => void;
}

/** Shows the amount to pay and the button that submits the order. */
export function CheckoutBar({ label, amount, submitText, onSubmit }: CheckoutBarProps) {
  return (
    <div class="bg-WhiteColor shadow-[0_-1px_3px_rgb(0_0_0/0.06)]">
      <div class="flex h-14 items-center justify-between pr-2.5 pl-[15px]">
        <div class="flex items-baseline text-sm">
          {label}
          <ZelvoText textColorType="money" fontSize={20} isBold>
            {amount}
          </ZelvoText>
        </div>
        <ZelvoGradientButton
          class="h-10 min-w-[120px] px-4"
          text={submitText}
          fontSize={15}
          onTap={onSubmit}
        />
      </div>
    </div>
  );
}
