import type { ComponentChildren } from 'preact';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ask, tellFailure } from '@/common/ask';
import { Payment } from '@/common/payment/Payment';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { type Id, realText } from '@/models/json';
import { pages } from '@/pages';
import { FormField } from '@/toolkit/FormField';
import { keyboardInset } from '@/toolkit/keyboardInset';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { FlowFictitiousDownRequest } from '../api/paymentRequests';
import { cents, centsText } from '../common/cents';
import { PayerAccount } from '../common/PayerAccount';
import { tellPaid } from '../common/tellPaid';
import { BuyBar } from './BuyBar';
import { VoucherQuantity } from './VoucherQuantity';

interface SubOrderPageProps {
  /** The flash sale that the price belongs to. */
  secId?: Id | string;
  price?: string;
  /** How many at first. */
  number?: number;
  marketPrice?: string;
  picture?: string;
  goodsName?: string;
  goodsId?: Id;
  /** An order that exists already and isn't paid yet. */
  orderId?: Id;
  limit?: number;
  /** When the price of a flash sale ends, in seconds since 1970. */
  saleEnd?: number;
}

/** Orders a voucher goods and pays it: from the balance as far as that goes, the rest by WeChat. */
export const SubOrderPage = view(() => new SubOrderPageState());

class SubOrderPageState extends ViewState<SubOrderPageProps> {
  private number = 1;
  private password = '';
  private account = new PayerAccount();
  private payment = new Payment(this, {
    thing: () => new OrderListRefreshEvent(this.props.orderId, `goods ${this.props.goodsId}`),
    label: '查看订单',
    open: () => this.showOrders(),
  });
  /** The order that this page has placed, as long as WeChat hasn't paid it. */
  private unpaid?: { number: number; orderId?: Id };
  private isSaleOver = false;
  override initState() {
    this.number = this.props.number ?? 1;
    this.own(this.account.listen(() => this.setState()));
    this.own(this.payment.busy.listen(() => this.setState()));
    this.own(keyboardInset.listen(() => this.setState()));
    const left = (this.props.saleEnd ?? 0) * 1000 - Date.now();
    if (left > 0)
      this.after(left, () => {
        this.isSaleOver = true;
        this.leaveEndedSale();
      });
  }

  /** Nobody pays another price than the one that was shown. An order that was placed before keeps its price. */
  private leaveEndedSale() {
    const isPlaced = this.unpaid?.number === this.number;
    if (!this.isSaleOver || isPlaced || this.payment.busy.value) return false;
    ZelvoBaseApp.showAndDismiss('normal', '秒杀已结束，请查看现价');
    this.route.close();
    return true;
  }

  private get total() {
    return cents(this.props.price) * this.number;
  }

  private async submit() {
    if (this.leaveEndedSale()) return;
    const message = await this.payment.submit(String(this.number), () => this.placeAndPay());
    if (message) tellPaid(this, message);
  }

  /** Gives what is to be told when the balance has paid all. */
  private async placeAndPay() {
    const { number, password, total } = this;
    const account = await this.account.known();
    if (!account || !(await this.payment.hasPayPassword())) return undefined;
    const shares = this.account.split(total);
    if (shares.fromBalance > 0 && !(await this.isRightPassword(password))) return undefined;

    const { goodsId = 0, secId, orderId } = this.props;
    const request = await this.payment.send(
      new FlowFictitiousDownRequest({
        goods_id: goodsId,
        sec_id: secId,
        number,
        mobile: account.mobile_phone ?? '',
        // With another number it is another order.
        orderId: orderId ?? (this.unpaid?.number === number ? this.unpaid.orderId : undefined),
      }),
      { isTaken: (request) => request.isSuccess() || request.code === 2 },
    );
    if (!request) return undefined;
    if (!request.isSuccess() && request.code !== 2) {
      tellFailure(request, { toast: 'error' });
      this.account.reload();
      return undefined;
    }
    if (request.isSuccess()) return `本次支付扣除余额：${centsText(shares.fromBalance)}`;

    const { orderid, wxpay } = request.unpaid ?? {};
    this.unpaid = { number, orderId: orderid };
    // Who can't be led to WeChat from here pays from the list of orders, where it stands now.
    if (!this.route.isOpen) ZelvoBaseApp.showAndDismiss('normal', '订单已提交，请在订单列表中查看');
    else if (orderid === undefined || !wxpay) this.whenSeen(() => this.showOrders());
    else await this.payment.byWeChat(wxpay.toJson(), (isPaid) => this.paymentEnded(isPaid, shares));
    return undefined;
  }

  private async isRightPassword(password: string) {
    if (password) return ask('balance/checked/password', { password }, { toast: 'error', quiet: true });
    ZelvoBaseApp.showAndDismiss('normal', '请输入余额支付密码');
    return undefined;
  }

  private paymentEnded(isPaid: boolean, { fromBalance, byWeChat }: ReturnType<PayerAccount['split']>) {
    if (!isPaid) {
      ZelvoBaseApp.showAndDismiss('normal', '取消支付');
      return;
    }
    this.tellOrders();
    tellPaid(this, `余额支付：￥${centsText(fromBalance)}\n微信支付：￥${centsText(byWeChat)}`);
  }

  private tellOrders() {
    ZelvoEventBus.eventBus.fire(new OrderListRefreshEvent());
  }

  /** An order that exists already was opened from the list. */
  private showOrders() {
    if (this.props.orderId === undefined) pageStack.replace(this.route, <pages.MyCardList type={0} />);
    else this.route.close();
  }

  build() {
    const { account } = this;
    const { fromBalance, byWeChat } = account.split(this.total);
    // Before the balance is known, nobody can say who pays how much.
    const sum = (amount: number) => account.value && `￥${centsText(amount)}`;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="提交订单" />}
        body={
          <ScrollView class="h-full">
            <div class="pb-2.5" inert={this.payment.busy.value}>
              {this.goods()}
              <ZelvoCardShapedContainer class="px-[15px]">
                <Row title="购买数量">
                  <VoucherQuantity
                    number={this.number}
                    limit={this.props.limit}
                    onChange={(number) => this.setState(() => (this.number = number))}
                  />
                </Row>
              </ZelvoCardShapedContainer>
              <ZelvoCardShapedContainer class="divide-y divide-LineColor/50 px-[15px]">
                <Row title="合计金额">￥{centsText(this.total)}</Row>
                <Row
                  title="消费金扣除"
                  note={account.value && `我的消费金${realText(account.balance / 100)}`}
                >
                  {sum(fromBalance)}
                </Row>
                {this.passwordRow()}
                <Row title="微信支付">{sum(byWeChat)}</Row>
                <Row title="手机号">
                  <span class="text-TextBlackColor">
                    {account.value?.mobile_phone?.replace(/^(.{4}).{4}/, '$1****')}
                  </span>
                </Row>
              </ZelvoCardShapedContainer>
            </div>
          </ScrollView>
        }
        bottomBar={
          keyboardInset.value === 0 && (
            <BuyBar text="提交订单" onTap={() => this.submit()}>
              实付款
              <b class="text-xl text-TextRedColor">{sum(byWeChat)}</b>
            </BuyBar>
          )
        }
      />
    );
  }

  private goods() {
    const { picture, goodsName, price = '', marketPrice } = this.props;
    return (
      <ZelvoCardShapedContainer class="flex gap-3 p-[15px]">
        <ZelvoCacheNetImageView url={picture} class="size-20 rounded-[5px]" />
        <div class="flex min-w-0 flex-col justify-between gap-1">
          <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
            {goodsName}
          </ZelvoText>
          <div class="flex flex-wrap items-baseline gap-x-1.5">
            <span class="text-sm font-bold text-TextRedColor">
              ￥<span class="text-xl">{price}</span>
            </span>
            {marketPrice && marketPrice !== price && (
              <ZelvoText class="line-through" textColorType="description" fontSize={12}>
                ￥{marketPrice}
              </ZelvoText>
            )}
          </div>
        </div>
      </ZelvoCardShapedContainer>
    );
  }

  private passwordRow() {
    return (
      <label class="block">
        <Row title="消费金支付密码">
          <FormField
            class="h-12 text-right text-TextBlackColor"
            hint="输入支付密码"
            hidden
            onChange={(text) => {
              this.password = text;
            }}
          />
        </Row>
      </label>
    );
  }
}

interface RowProps {
  title: string;
  note?: string;
  children?: ComponentChildren;
}

const Row = ({ title, note, children }: RowProps) => (
  <div class="flex min-h-12 items-center gap-2 text-sm">
    <div class="shrink-0 text-TextBlackColor">{title}</div>
    <ZelvoText class="min-w-0" textColorType="description" fontSize={12} maxLines={1}>
      {note}
    </ZelvoText>
    <div class="flex grow justify-end text-right text-TextRedColor">{children}</div>
  </div>
);
