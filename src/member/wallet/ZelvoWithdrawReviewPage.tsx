import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { S } from '@/texts/S';
import { ScrollView } from '@/toolkit/ScrollView';
import { RouteContext } from '@/toolkit/view';
import { DetailRow } from './DetailRow';
import { WithdrawalSteps } from './WithdrawalSteps';

interface ZelvoWithdrawReviewPageProps {
  user: UserInfoModel;
  /** The amount as the shopper has typed it. */
  amount: string;
}

/** Shows the amount and the bank card of a withdrawal that has just been submitted. */
export const ZelvoWithdrawReviewPage = ({ user, amount }: ZelvoWithdrawReviewPageProps) => (
  <ZelvoScaffold
    class="bg-WhiteColor"
    appBar={<ZelvoAppBar titleString={S.withdraw} />}
    body={
      <ScrollView class="h-full">
        <div class="mx-5 border-b border-hairline py-16">
          <WithdrawalSteps isCredited={false} />
        </div>
        <div class="mx-5">
          <DetailRow name={S.withdrawal_amount}>{`￥${amount}`}</DetailRow>
          <DetailRow name={S.debit_card}>{cardOf(user)}</DetailRow>
        </div>
      </ScrollView>
    }
    bottomBar={
      <div class="flex justify-center">
        <RouteContext.Consumer>
          {(route) => (
            <ZelvoButton
              class="my-[30px] h-[50px] min-w-[120px] px-5 text-base text-ThemeColorGradientStart"
              delegate={ZelvoLinearGradientRadiusButtonDelegate({
                colors: ['var(--color-MyValueCardTextColor)'],
              })}
              onTap={() => route?.close()}
            >
              {S.done}
            </ZelvoButton>
          )}
        </RouteContext.Consumer>
      </div>
    }
  />
);

/** Returns the cardholder's name and the first four digits of the card number. */
function cardOf({ real_name_verifyInfo: info }: UserInfoModel) {
  const number = info?.bank_card ?? '';
  return `${info?.real_name ?? ''}（${number.length > 4 ? number.slice(0, 4) : '****'}）`;
}
