import type { ComponentChildren } from 'preact';
import { ZelvoDottedLineView } from '@/kit/ZelvoDottedLineView';
import { S } from '@/texts/S';

// Colours that aren't defined in dark mode have fallbacks.
const green = 'var(--color-TextGreenColor, #2e9e46)';
const blue = 'var(--color-TextBlueColor, #2f7fd6)';
const lightBlue = 'var(--color-TextLightBlueColor, #2a86a8)';
const grey = 'var(--color-TextHintColor)';

/** Shows the progress of a withdrawal. `isCredited` is true once the money has arrived. */
export const WithdrawalSteps = ({ isCredited }: { isCredited: boolean }) => (
  <div>
    <Step color={green}>{S.initiate_submission}</Step>
    <Connector color={lightBlue} />
    <Step color={isCredited ? green : blue} isCurrent={!isCredited}>
      {S.bank_processing}
    </Step>
    <Connector color={isCredited ? green : grey} />
    <Step color={isCredited ? green : grey} isReached={isCredited}>
      {S.successful_credit}
    </Step>
  </div>
);

interface StepProps {
  color: string;
  isCurrent?: boolean;
  isReached?: boolean;
  children: ComponentChildren;
}

const Step = ({ color, isCurrent, isReached, children }: StepProps) => (
  <div
    class={`flex items-center gap-2.5 text-[15px] ${isCurrent || isReached ? 'text-TextBlackColor' : 'text-TextHintColor'}`}
    aria-current={isCurrent ? 'step' : undefined}
  >
    <div class="flex w-[30px] shrink-0 justify-center">
      <div
        class={`rounded-full ${isCurrent ? 'size-[30px]' : 'size-[15px]'}`}
        style={{ backgroundColor: color }}
      />
    </div>
    {children}
  </div>
);

const Connector = ({ color }: { color: string }) => (
  <div class="flex h-[50px] w-[30px] justify-center">
    <ZelvoDottedLineView color={color} />
  </div>
);
