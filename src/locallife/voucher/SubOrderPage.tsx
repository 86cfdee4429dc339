import type { ComponentChildren } from 'preact';
import { ask, tellFailure } from '@/common/ask';
import { Results } from '@/common/changes/Results';
import { LockedFields } from '@/common/LockedFields';
import { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { WalletEvent } from '@/core/events/WalletEvent';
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
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { FlowFictitiousDownRequest } from '../api/paymentRequests';
import { cents, centsText, yuan } from '../common/cents';
import { loadAccountFor } from '../common/loadUserIndex';
import {
  isAgreed,
  knownShares,
  missingSince,
  paidShares,
  type Shares,
  sharesOf,
  sumOf,
} from '../common/shares';
import { UnpaidRest } from '../common/UnpaidRest';
import { BuyBar } from './BuyBar';
import { VoucherQuantity } from './VoucherQuantity';
import { askForVoucher, type Offer, offerOf } from './voucherGoods';

interface SubOrderPageProps extends Offer {
  /** The initial quantity. */
  number?: number;
  picture?: string;
  goodsName?: string;
  goodsId?: Id;
  /** The id of the unpaid order to pay for. Without it, the page places a new order. */
  orderId?: Id;
}

/**
 * The page where the shopper orders a voucher and pays for it. The balance is used first, and the rest is paid with
 * WeChat.
 */
export const SubOrderPage = view(() => new SubOrderPageState());

class SubOrderPageState extends ViewState<SubOrderPageProps> {
  private number = 1;
  private password = '';
  private offer: Offer = {};
  private payment = new Payment(
    this,
    () => new OrderListRefreshEvent(this.orderId, this.orderId ? undefined : `voucher ${this.props.goodsId}`),
    new Results('查看订单', () => this.showOrders()),
  );
  /** The last order that was placed on this page, unless the balance has fully covered it. */
  private placed?: { number: number; orderId?: Id; shares: Shares };
  private rest!: UnpaidRest;

  override initState() {
    this.offer = this.props;
    this.number = this.props.number ?? 1;
    this.rest = new UnpaidRest(this, this.payment);
    // If the shopper leaves this page before the app has reported the result of the WeChat payment, a toast tells them
    // how much is left to pay.
    this.route.closed.then(() => {
      if (this.placed && this.rest.mayBePaid(this.placed.shares)) this.tellRest(this.placed);
    });
    this.redrawWith(HomeUserIndexRequest, this.rest, keyboardInset);
    loadAccountFor(this);
  }

  private get total() {
    return cents(this.offer.price) * this.number;
  }

  /**
   * The order placed on this page. Undefined if the shopper has changed the quantity since then, because the new
   * quantity requires a new order.
   */
  private get pending() {
    return this.placed?.number === this.number ? this.placed : undefined;
  }

  /** The id of the existing order to pay for. Undefined if a new order has to be placed. */
  private get orderId() {
    return this.props.orderId ?? this.pending?.orderId;
  }

  private choose(number: number) {
    const { pending } = this;
    this.setState(() => (this.number = number));
    if (pending && !this.pending) this.rest.tell();
  }

  private submit() {
    return this.payment.submit(String(this.number), () => this.placeAndPay());
  }

  private async placeAndPay() {
    const { number, password, orderId, pending } = this;
    const { goodsId = 0 } = this.props;
    const shares = pending?.shares ?? (await knownShares(this.total));
    if (!this.payment.checkStillHere() || !shares) return;
    if (!(await this.payment.hasPayPassword())) return;
    const isAllowed = shares.fromBalance === 0 || (await this.isRightPassword(password));
    if (!this.payment.checkStillHere() || !isAllowed) return;
    const mobile = HomeUserIndexRequest.mCurrentUserModel?.mobile_phone ?? '';
    const request = await this.payment.send(
      new FlowFictitiousDownRequest({ goods_id: goodsId, sec_id: this.offer.secId, number, mobile, orderId }),
      {
        also: [new WalletEvent('order')],
        stillValid: pending ? undefined : () => isAgreed(shares, () => this.renewTotal()),
      },
    );
    if (!request) return;
    // The balance has covered the whole order, so nothing has to be paid with WeChat.
    if (request.isSuccess()) return this.rest.end(`本次支付扣除余额：${centsText(sumOf(shares))}`);
    if (!request.isTaken()) return tellFailure(request, { toast: 'error' });

    const { orderid, wxpay } = request.unpaid ?? {};
    const placed = { number, orderId: orderid, shares };
    this.placed = placed;
    this.rest.value = undefined;
    if (this.isOnTop && orderid !== undefined && wxpay)
      return this.rest.byWeChat(shares, wxpay.toJson(), (isPaid) => {
        if (isPaid) return ZelvoBaseApp.whileLoading(this.tellPaid(shares));
        ZelvoBaseApp.showAndDismiss('normal', '取消支付');
        return this.tellRest(placed);
      });
    // WeChat can't be opened, because the shopper has left the page or the response is incomplete. They can pay from
    // the list of orders, which now contains the new order.
    if (this.route.isOpen) this.whenSeen(() => this.showOrders());
    else ZelvoBaseApp.showAndDismiss('normal', '订单已提交，请在“我的提货券”中查看');
    this.tellRest(placed);
  }

  /**
   * If part of the order has been paid from the balance, shows a toast with the amount that is left to pay. The mall
   * might not use the balance until the WeChat payment has succeeded.
   */
  private async tellRest(placed: { shares: Shares }) {
    const { shares } = placed;
    const isTaken = (await missingSince(shares)) === shares.fromBalance;
    if (isTaken && placed === this.placed) this.rest.tell(shares);
  }

  private async isRightPassword(password: string) {
    if (password) return ask('balance/checked/password', { password }, { toast: 'error', quiet: true });
    ZelvoBaseApp.showAndDismiss('normal', '请输入余额支付密码');
    return undefined;
  }

  /**
   * Returns the current total. For a new order, reloads the price first, because a flash sale may have ended in the
   * meantime.
   */
  private async renewTotal() {
    if (!this.orderId) {
      const { goodsId, secId } = this.props;
      const goods = (await askForVoucher(goodsId, secId, { toast: 'error' }))?.goods;
      if (!goods) return undefined;
      this.setState(() => (this.offer = offerOf(goods, secId)));
    }
    return this.total;
  }

  private async tellPaid(agreed: Shares) {
    const { fromBalance, byWeChat } = await paidShares(agreed);
    this.rest.end(`余额支付：￥${centsText(fromBalance)}\n微信支付：￥${centsText(byWeChat)}`);
  }

  /** Shows the list of orders. If this page was opened for an existing order, the list is already open underneath. */
  private showOrders() {
    if (this.props.orderId === undefined) pageStack.replace(this.route, <pages.MyCardList type={0} />);
    else this.route.close();
  }

  build() {
    const account = HomeUserIndexRequest.mCurrentUserModel;
    const shares = sharesOf(this.total);
    const { fromBalance, byWeChat } = this.pending?.shares ?? shares ?? {};
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="提交订单" />}
        body={
          <ScrollView class="h-full">
            <LockedFields while={this.payment.busy} class="pb-2.5">
              {this.goods()}
              <ZelvoCardShapedContainer class="px-[15px]">
                <Row title="购买数量">
                  <VoucherQuantity
                    number={this.number}
                    limit={this.offer.limit}
                    onChange={(number) => this.choose(number)}
                  />
                </Row>
              </ZelvoCardShapedContainer>
              <ZelvoCardShapedContainer class="divide-y divide-hairline px-[15px]">
                <Row title="合计金额">￥{centsText(this.total)}</Row>
                <Row title="消费金扣除" note={shares && `我的消费金${realText(shares.balance / 100)}`}>
                  {yuan(fromBalance)}
                </Row>
                {this.passwordRow()}
                <Row title="微信支付">{yuan(byWeChat)}</Row>
                {this.pending && this.rest.text && (
                  <div class="py-3 text-right text-xs text-TextRedColor">{this.rest.text}</div>
                )}
                <Row title="手机号">
                  <span class="text-TextBlackColor">
                    {account?.mobile_phone?.replace(/^(.{4}).{4}/, '$1****')}
                  </span>
                </Row>
              </ZelvoCardShapedContainer>
            </LockedFields>
          </ScrollView>
        }
        bottomBar={
          keyboardInset.value === 0 && (
            <BuyBar text="提交订单" onTap={() => this.submit()}>
              实付款
              <b class="text-xl text-TextRedColor">{yuan(byWeChat)}</b>
            </BuyBar>
          )
        }
      />
    );
  }

  private goods() {
    const { picture, goodsName } = this.props;
    const { price = '', marketPrice } = this.offer;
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
            isPassword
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
