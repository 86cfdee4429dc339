import type { ComponentChildren } from 'preact';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { Payment } from '@/common/payment/Payment';
import { WalletEvent } from '@/core/events/WalletEvent';
import { R } from '@/kit/R';
import { UsNumberTextInputFormatter } from '@/kit/UsNumberTextInputFormatter';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { Id } from '@/models/json';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { FormField } from '@/toolkit/FormField';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { TextFieldProps } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { UserAccountPayRequest, UserStorePayRequest } from '../api/paymentRequests';
import { cents, centsText } from '../common/cents';
import { PayerAccount } from '../common/PayerAccount';
import { balanceChanged, tellPaid } from '../common/tellPaid';
import type { UserStoreCodeModel } from '../models/UserStoreCodeModel';
import { billOf } from './billOf';

interface PayProps {
  /** The store, as its collection code tells it. */
  model: UserStoreCodeModel;
  /** What the code says. */
  strkey: string;
}

/** Pays a bill at a store: from the balance as far as that goes, the rest by WeChat. */
export const Pay = view(() => new PayState());

/** A bill whose rest WeChat hasn't paid yet. */
interface Unpaid {
  /** The whole sum, in cents. */
  amount: number;
  fromBalance: number;
  byWeChat: number;
  pay_id: Id;
}

class PayState extends ViewState<PayProps> {
  /** The whole bill, in cents. */
  private amount = 0;
  private password = '';
  private account = new PayerAccount();
  private payment = new Payment(this, {
    thing: () => new WalletEvent('bill', this.props.strkey),
    label: '查看记录',
    open: () => this.showRecords(),
  });
  private unpaid?: Unpaid;

  override initState() {
    this.own(this.account.listen(() => this.setState()));
    this.own(this.payment.busy.listen(() => this.setState()));
  }

  private get seller() {
    return this.props.model.data?.seller;
  }

  private get bill() {
    return billOf(this.amount, this.seller);
  }

  private async pay() {
    const message = await this.payment.submit(String(this.amount), () => this.payBill());
    if (message) tellPaid(this, message);
  }

  /** Gives what is to be told when the balance has paid all. */
  private async payBill() {
    const { amount, password } = this;
    const { due } = this.bill;
    if (!(await this.account.known())) return undefined;
    if (this.unpaid?.amount === amount) return this.payRest(this.unpaid);

    const { fromBalance, byWeChat } = this.account.split(due);
    if (fromBalance > 0 && !password) {
      ZelvoBaseApp.showAndDismiss('error', '请输入余额支付密码');
      return undefined;
    }
    const request = await this.payment.send(
      new UserStorePayRequest({
        strkey: this.props.strkey,
        price: centsText(amount),
        password: fromBalance > 0 ? password : undefined,
      }),
    );
    if (!request) return undefined;
    if (request.isSuccess()) return `消费基金:${centsText(due)}`;
    const pay_id = request.unpaid;
    if (pay_id === undefined) {
      tellFailure(request, { toast: 'error' });
      this.account.reload();
      return undefined;
    }
    balanceChanged();
    if (!this.route.isOpen) {
      ZelvoBaseApp.showAndDismiss('normal', '取消支付');
      return undefined;
    }
    this.unpaid = { amount, fromBalance, byWeChat, pay_id };
    return this.payRest(this.unpaid);
  }

  private async payRest({ pay_id, fromBalance, byWeChat }: Unpaid) {
    const request = await new UserAccountPayRequest({ pay_id }).handle();
    const { wxpay } = request;
    if (!wxpay) {
      tellFailure(request, { toast: 'error' });
      return undefined;
    }
    await this.payment.byWeChat(wxpay.toJson(), (isPaid) => {
      const message = `消费基金：${centsText(fromBalance)}\n微信支付：${centsText(byWeChat)}`;
      if (isPaid) tellPaid(this, message);
    });
    return undefined;
  }

  private get isStore() {
    return HomeUserIndexRequest.mCurrentUserModel?.isMerchant ?? false;
  }

  /** What was spent shows there. */
  private showRecords() {
    pageStack.replace(this.route, <pages.MyAccountPage currentTab={2} isStore={this.isStore} />);
  }

  build() {
    const { account, seller, bill } = this;
    const { fromBalance, byWeChat } = account.split(bill.due);
    // Before the balance is known, nobody can say who pays how much.
    const sum = (amount: number) => account.value && `￥${centsText(amount)}`;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="支付" />}
        body={
          <ScrollView class="h-full">
            <div
              class="relative mx-[15px] mt-12 mb-5 rounded-[10px] bg-WhiteColor px-[15px] pt-10 pb-5 text-sm text-TextBlackColor"
              inert={this.payment.busy.value}
            >
              <ZelvoCacheNetImageView
                url={seller?.logo}
                hidePlaceholder
                class="absolute -top-[30px] left-[calc(50%-30px)] size-[60px] rounded-full bg-WhiteColor"
              />
              <div class="text-center">向{seller?.shop_name}支付消费基金</div>
              <div class="mt-5">合计消费</div>
              <Field
                hint="请输入合计消费金额"
                keyboard="decimal"
                formatters={[UsNumberTextInputFormatter]}
                onChange={(text) => this.setState(() => (this.amount = cents(text)))}
              />
              {bill.discount && (
                <div class="mt-3 flex items-center gap-1.5 text-[13px]">
                  <AssetImage src={R.assetsImagesOrluneIconGoldCon} class="size-4" />
                  <div class="grow">本店享{bill.discount}折优惠</div>
                  <div class="text-TextRedColor">-{centsText(bill.saved)}</div>
                </div>
              )}
              <div class="mt-6 flex flex-wrap items-baseline gap-x-2">
                余额支付
                <span class="text-xs text-TextHintColor">
                  {account.value && `我的余额${centsText(account.balance)}`}
                </span>
              </div>
              <Sum>{sum(fromBalance)}</Sum>
              <Field
                hint="请输入余额支付密码"
                hidden
                onChange={(text) => {
                  this.password = text;
                }}
              />
              <div class="mt-6">微信支付</div>
              <Sum>{sum(byWeChat)}</Sum>
              <Tappable
                class="mt-6 rounded-[5px] bg-action text-center text-base leading-[46px] text-white active:opacity-70"
                onTap={() => this.pay()}
              >
                立即支付
              </Tappable>
              <Tappable
                class="mx-auto mt-2 -mb-2 flex w-fit items-center gap-1 p-2 text-[13px] text-TextHintColor"
                onTap={() => pageStack.push(<pages.MyAccountPage currentTab={0} isStore={this.isStore} />)}
              >
                查看记录
                <AssetImage src={R.assetsImagesOrluneArrowRightGrey} class="size-3" />
              </Tappable>
            </div>
          </ScrollView>
        }
      />
    );
  }
}

/** A field that stays in sight above the keyboard. */
function Field(props: TextFieldProps) {
  return <FormField class="h-12 border-b border-LineColor/50 text-base text-TextBlackColor" {...props} />;
}

const Sum = ({ children }: { children: ComponentChildren }) => (
  <div class="mt-1 min-h-9 text-[26px] leading-9 font-bold text-TextRedColor">{children}</div>
);
