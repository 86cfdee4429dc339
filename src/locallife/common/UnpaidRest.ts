import type { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { JsonObject } from '@/models/json';
import { Notifier } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';
import { centsText } from './cents';
import type { Shares } from './shares';
import { tellDone } from './tellDone';

/**
 * Keeps track of a payment that the balance has covered only in part. If the shopper doesn't pay the rest with WeChat,
 * or the result is unknown, a toast tells them how much is left to pay. The toast appears again when they leave the
 * page.
 */
export class UnpaidRest extends Notifier<Shares | undefined> {
  /** The payment for which WeChat was opened. Undefined once the app has reported the result. */
  private opened?: Shares;
  private isPaid = false;
  /**
   * Remembers that the order may already have been paid (see `Payment.doubt`). All attempts to pay for the order use
   * the same object, so that the shopper isn't warned about an earlier attempt after a later one has succeeded.
   */
  private doubt: Payment['doubt'];

  constructor(
    private page: Pick<ViewState, 'route' | 'whenSeen' | 'mounted'>,
    private payment: Payment,
  ) {
    super(undefined);
    page.route.closed.then(() => page.mounted && this.tell());
  }

  /** Returns true if WeChat was opened for this payment and the app hasn't reported the result yet. */
  mayBePaid(shares?: Shares) {
    return !!shares && shares === this.opened;
  }

  get text() {
    const { fromBalance = 0, byWeChat = 0 } = this.value ?? {};
    const fate = this.mayBePaid(this.value) ? '未收到支付结果' : '未支付';
    return fromBalance > 0 && `余额已支付${centsText(fromBalance)}元，剩余${centsText(byWeChat)}元${fate}`;
  }

  /**
   * Opens WeChat to pay the rest. Until the app has reported the result, the shopper has to confirm any further attempt
   * to pay.
   */
  async byWeChat(shares: Shares, wxpay: JsonObject, ended: (isPaid: boolean) => unknown) {
    this.doubt ??= this.payment.doubt;
    this.opened = shares;
    this.doubt?.begin();
    await this.payment.byWeChat(wxpay, (isPaid) => {
      this.opened = undefined;
      this.doubt?.end();
      ended(isPaid);
      this.changed(this.value);
    });
  }

  /**
   * Shows a toast with the amount that is still unpaid. If WeChat couldn't be opened, `reason` is the error message.
   */
  tell(shares = this.value, reason?: string) {
    if (this.isPaid) return;
    this.value = shares;
    const message = [reason, this.text].filter(Boolean).join('，');
    if (message) ZelvoBaseApp.showAndDismiss(reason ? 'error' : 'normal', message);
  }

  /** Shows that everything has been paid, and closes the page. */
  end(message: string) {
    this.isPaid = true;
    this.value = undefined;
    tellDone(this.page, '支付成功', { message });
  }
}
