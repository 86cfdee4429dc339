import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askBy } from '@/common/ask';
import { followUser, onOtherUser } from '@/common/onOtherUser';
import { ignoreNextReport } from '@/common/payment/openWeChat';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { UserInfoManager } from '@/core/UserInfoManager';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject } from '@/models/json';
import { list } from '@/models/record';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { showBottomSheet } from '@/toolkit/showBottomSheet';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { AmountForm } from './AmountForm';
import { PaymentImage } from './PaymentImage';
import { PaymentModel } from './PaymentModel';
import { UserAccountDepositRequest } from './UserAccountDepositRequest';
import { ZelvoPaymentMethodView } from './ZelvoPaymentMethodView';

class ShopPaymentRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'shop/payment';

  getList() {
    const data = this.getData();
    return list(PaymentModel).lenient(isObject(data) && data.payment, 'payment');
  }
}

/** The form for topping up the balance. The shopper enters an amount here, and pays on one of the app's own pages. */
export const ZelvoRechargePage = view(() => new ZelvoRechargePageState());

class ZelvoRechargePageState extends ViewState {
  private amount = new TextController();
  private methods = new Loaded(() => this.getShopPayment());
  private chosen?: PaymentModel;

  override initState() {
    this.redrawWith(this.methods);
    // If somebody else signs in, redraw the page, because it shows the shopper's name.
    onOtherUser(this, () => this.setState());
    followUser(this, this.methods);
    this.methods.reload();
  }

  private get method() {
    return this.chosen ?? this.methods.value?.[0];
  }

  /** Loads the online payment methods. Leaves out the balance, because it can't be used to top itself up. */
  private async getShopPayment() {
    const request = new ShopPaymentRequest({ token: ZelvoBaseApp.getToken() });
    const all = () => (request.isSuccess() ? request.getList() : undefined);
    return (await askBy(request, all, { quiet: true, failure: '请求失败' }))
      ?.filter((method) => method !== undefined)
      .filter(({ is_online, pay_code }) => is_online && pay_code !== 'pay_balance');
  }

  private chooseMethod = oneAtATime(async () => {
    const methods = await ZelvoBaseApp.whileLoading(this.methods.latest());
    if (!methods || !this.isOnTop) return;
    showBottomSheet(
      <ZelvoPaymentMethodView
        paymentList={methods}
        onSucceed={(method) => this.setState(() => (this.chosen = method))}
      />,
    );
  });

  private recharge = oneAtATime(() => ZelvoBaseApp.whileLoading(this.openPayment()));

  /**
   * Registers the top-up with the mall, then opens the app's payment page. If the mall doesn't respond, the shopper can
   * safely try again, because they haven't paid yet.
   */
  private async openPayment() {
    const amount = this.amount.text;
    if (!(await this.methods.latest()) || !this.route.isWanted) return;
    const { pay_id = 0, pay_code = '' } = this.method ?? {};
    const request = await askBy(
      new UserAccountDepositRequest({ token: ZelvoBaseApp.getToken(), amount, payment_id: pay_id }),
      (request) => (request.isSuccess() ? request : undefined),
      { failure: '请求失败' },
    );
    if (!request || !this.route.isWanted) return;
    ignoreNextReport();
    const paying = new ZelvoNativePagePlugin().gotoNativePaymentRechargePage({
      paymentId: String(request.getPaymentId()),
      accountId: String(request.getAccountId()),
      amount,
      payCode: pay_code,
    });
    // `paying` might resolve before the app's payment page has opened, so wait for that page instead. Stop waiting if
    // `paying` fails.
    await untilAppCovers(new Promise((_, fail) => paying.catch(fail)));
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.recharge} />}
        body={
          <AmountForm
            wayLabel={S.recharge_method}
            way={
              <>
                <div class="flex min-h-[1lh] items-center gap-1.5 text-TextBlackColor">
                  <PaymentImage method={this.method} class="size-[15px]" />
                  {this.method?.pay_name}
                </div>
                <div class="mt-1 text-xs text-TextHintColor">{S.recharge_prompt}</div>
              </>
            }
            onTapWay={this.chooseMethod}
            amountLabel={S.recharge_amount}
            hint={S.please_recharge_amount}
            amount={this.amount}
            account={`${S.recharge_account}：${UserInfoManager.userInfoModel?.nick_name ?? ''}`}
            submit={S.recharge}
            onSubmit={this.recharge}
          />
        }
      />
    );
  }
}
