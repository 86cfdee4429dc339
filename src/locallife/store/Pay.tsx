import type { ComponentChildren } from 'preact';
import { tellFailure } from '@/common/ask';
import { LockedFields } from '@/common/LockedFields';
import { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { WalletEvent } from '@/core/events/WalletEvent';
import { R } from '@/kit/R';
import { UsNumberTextInputFormatter } from '@/kit/UsNumberTextInputFormatter';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { FormField } from '@/toolkit/FormField';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { TextFieldProps } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { UserAccountPayRequest, UserStorePayRequest } from '../api/paymentRequests';
import { cents, centsText, yuan } from '../common/cents';
import { loadAccountFor } from '../common/loadUserIndex';
import { openWallet, spendingRecords } from '../common/openWallet';
import { isAgreed, knownShares, paidShares, type Shares, sharesOf, sumOf } from '../common/shares';
import { UnpaidRest } from '../common/UnpaidRest';
import { askForStore } from '../home/scanToPay';
import type { UserStoreCodeModel } from '../models/UserStoreCodeModel';
import { billOf } from './billOf';

interface PayProps {
  /** The store whose payment code was scanned. */
  model: UserStoreCodeModel;
  /** The text that the store's payment code contains. */
  strkey: string;
}

/** The page where the shopper pays a store's bill. The balance is used first, and the rest is paid with WeChat. */
export const Pay = view(() => new PayState());

/** A bill that has been paid in part from the balance. The rest still has to be paid with WeChat. */
interface Unpaid extends Shares {
  /** The full amount of the bill in cents, before any discount. */
  amount: number;
  pay_id: Id;
}

class PayState extends ViewState<PayProps> {
  /** The full amount of the bill in cents, before any discount. */
  private amount = 0;
  private password = '';
  private model!: UserStoreCodeModel;
  private payment = new Payment(this, () => new WalletEvent('bill', this.props.strkey), spendingRecords);
  private unpaid?: Unpaid;
  private rest!: UnpaidRest;

  override initState() {
    this.model = this.props.model;
    this.rest = new UnpaidRest(this, this.payment);
    this.redrawWith(HomeUserIndexRequest, this.rest);
    loadAccountFor(this);
  }

  private get seller() {
    return this.model.data?.seller;
  }

  private get bill() {
    return billOf(this.amount, this.seller);
  }

  /** The bill that has been partly paid. Undefined if the shopper has changed the amount since then. */
  private get pending() {
    return this.unpaid?.amount === this.amount ? this.unpaid : undefined;
  }

  private take(amount: number) {
    const { pending } = this;
    this.setState(() => (this.amount = amount));
    if (pending && !this.pending) this.rest.tell();
  }

  private pay() {
    return this.payment.submit(String(this.amount), () =>
      this.pending ? this.payRest(this.pending) : this.payBill(),
    );
  }

  private async payBill() {
    const { amount, password } = this;
    const { strkey } = this.props;
    const shares = await knownShares(this.bill.due);
    if (!this.payment.checkStillHere() || !shares) return;
    if (shares.fromBalance > 0 && !password)
      return ZelvoBaseApp.showAndDismiss('error', '请输入余额支付密码');
    const request = await this.payment.send(
      new UserStorePayRequest({
        strkey,
        price: centsText(amount),
        password: shares.fromBalance > 0 ? password : undefined,
      }),
      { stillValid: () => isAgreed(shares, () => this.renewDue()) },
    );
    if (!request) return;
    const pay_id = request.unpaid;
    if (!request.isSuccess() && pay_id === undefined) return tellFailure(request, { toast: 'error' });
    // The balance has covered the whole bill, so nothing has to be paid with WeChat.
    if (pay_id === undefined) return this.rest.end(`消费基金:${centsText(sumOf(shares))}`);
    const unpaid = { ...(await paidShares(shares)), amount, pay_id };
    this.setState(() => (this.unpaid = unpaid));
    return this.payRest(unpaid);
  }

  /**
   * Returns the amount due. Reloads the store first, because its discount may have changed since the payment code was
   * scanned.
   */
  private async renewDue() {
    const model = await askForStore(this.props.strkey, { quiet: true });
    if (model) this.setState(() => (this.model = model));
    return model && this.bill.due;
  }

  private async payRest(unpaid: Unpaid) {
    const { pay_id, fromBalance, byWeChat } = unpaid;
    this.rest.value = undefined;
    const request = await new UserAccountPayRequest({ pay_id }).handle();
    const { wxpay } = request;
    if (!wxpay || !this.isOnTop) {
      this.rest.tell(unpaid, wxpay ? undefined : request.getErrInfo());
      if (request.isLoginExpired) tellFailure(request, { toast: 'error' });
      return;
    }
    this.rest.value = unpaid;
    return this.rest.byWeChat(unpaid, wxpay.toJson(), (isPaid) => {
      if (isPaid) this.rest.end(`消费基金：${centsText(fromBalance)}\n微信支付：${centsText(byWeChat)}`);
      else this.rest.tell(unpaid);
    });
  }

  build() {
    const { seller, bill } = this;
    const shares = sharesOf(bill.due);
    const { fromBalance, byWeChat } = this.pending ?? shares ?? {};
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="支付" />}
        body={
          <ScrollView class="h-full">
            <LockedFields
              while={this.payment.busy}
              class="relative mx-[15px] mt-12 mb-5 rounded-[10px] bg-WhiteColor px-[15px] pt-10 pb-5 text-sm text-TextBlackColor"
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
                onChange={(text) => this.take(cents(text))}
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
                  {shares && `我的余额${centsText(shares.balance)}`}
                </span>
              </div>
              <Sum>{yuan(fromBalance)}</Sum>
              <Field
                hint="请输入余额支付密码"
                isPassword
                onChange={(text) => {
                  this.password = text;
                }}
              />
              <div class="mt-6 flex flex-wrap items-baseline gap-x-2">
                微信支付
                <span class="text-xs text-TextRedColor">
                  {this.pending && !this.rest.mayBePaid(this.pending) && this.rest.text}
                </span>
              </div>
              <Sum>{yuan(byWeChat)}</Sum>
              <Tappable
                class="mt-6 rounded-[5px] bg-action text-center text-base leading-[46px] text-white"
                onTap={() => this.pay()}
              >
                立即支付
              </Tappable>
              <Tappable
                class="mx-auto mt-2 -mb-2 flex w-fit items-center gap-1 p-2 text-[13px] text-TextHintColor"
                onTap={() => openWallet(0)}
              >
                查看记录
                <AssetImage src={R.assetsImagesOrluneArrowRightGrey} class="size-3" />
              </Tappable>
            </LockedFields>
          </ScrollView>
        }
      />
    );
  }
}

function Field(props: TextFieldProps) {
  return <FormField class="h-12 border-b border-hairline text-base text-TextBlackColor" {...props} />;
}

const Sum = ({ children }: { children: ComponentChildren }) => (
  <div class="mt-1 min-h-9 text-[26px] leading-9 font-bold text-TextRedColor">{children}</div>
);
