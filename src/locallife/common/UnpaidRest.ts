import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Payment } from '@/common/payment/Payment';
import type { JsonObject } from '@/models/json';
import { Notifier } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';
import { centsText } from './cents';
import type { Shares } from './shares';
import { tellDone } from './tellDone';

/**
 * The unpaid rest of a bill or an order: the balance has paid its share, but WeChat hasn't paid, or its result is
 * unknown. A toast says so, and again when the shopper leaves the page.
 */
export class UnpaidRest extends Notifier<Shares | undefined> {
  /** The payment that WeChat was opened for, until the app reports its result. */
  private opened?: Shares;
  private isPaid = false;
  /** The doubt about the first attempt. Later ones share it: they pay the same order, although it has an id by then. */
  private doubt: Payment['doubt'];

  constructor(
    private page: Pick<ViewState, 'route' | 'whenSeen' | 'mounted'>,
    private payment: Payment,
  ) {
    super(undefined);
    page.route.closed.then(() => page.mounted && this.tell());
  }

  /** Returns whether WeChat was opened for this payment and its result is still unknown. */
  mayBePaid(shares?: Shares) {
    return !!shares && shares === this.opened;
  }

  get text() {
    const { fromBalance = 0, byWeChat = 0 } = this.value ?? {};
    const fate = this.mayBePaid(this.value) ? '未收到支付结果' : '未支付';
    return fromBalance > 0 && `余额已支付${centsText(fromBalance)}元，剩余${centsText(byWeChat)}元${fate}`;
  }

  /**
   * Opens WeChat for the rest. Until the app reports the result, the shopper is asked before the same is paid again.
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

  /** Shows a toast with what is still unpaid. `reason` says why WeChat couldn't be opened. */
  tell(shares = this.value, reason?: string) {
    if (this.isPaid) return;
    this.value = shares;
    const message = [reason, this.text].filter(Boolean).join('，');
    if (message) ZelvoBaseApp.showAndDismiss(reason ? 'error' : 'normal', message);
  }

  /** Shows that everything is paid, and closes the page. */
  end(message: string) {
    this.isPaid = true;
    this.value = undefined;
    tellDone(this.page, '支付成功', { message });
  }
}
