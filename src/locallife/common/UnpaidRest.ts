import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { Payment } from '@/common/payment/Payment';
import type { JsonObject } from '@/models/json';
import { Notifier } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';
import { centsText } from './cents';
import type { Shares } from './shares';
import { tellDone } from './tellDone';

/**
 * What is left of a bill or an order when the balance has paid its share and WeChat hasn't, or hasn't been heard of. The
 * shopper is told, and again when he leaves it behind.
 */
export class UnpaidRest extends Notifier<Shares | undefined> {
  /** That for which WeChat was opened, until the app has reported what came of it. */
  private opened?: Shares;
  private isPaid = false;
  /** Of the first try: the next ones are for the same, though an order has a number by then. */
  private doubt: Payment['doubt'];

  constructor(
    private page: Pick<ViewState, 'route' | 'whenSeen' | 'mounted'>,
    private payment: Payment,
  ) {
    super(undefined);
    page.route.closed.then(() => page.mounted && this.tell());
  }

  /** WeChat may have paid its share without anybody knowing. */
  mayBePaid(shares?: Shares) {
    return !!shares && shares === this.opened;
  }

  get text() {
    const { fromBalance = 0, byWeChat = 0 } = this.value ?? {};
    const fate = this.mayBePaid(this.value) ? '未收到支付结果' : '未支付';
    return fromBalance > 0 && `余额已支付${centsText(fromBalance)}元，剩余${centsText(byWeChat)}元${fate}`;
  }

  /** Has WeChat pay it. Before the app's report, the shopper is asked whether he wants to submit the same again. */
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

  /** @param reason Why WeChat couldn't be opened. */
  tell(shares = this.value, reason?: string) {
    if (this.isPaid) return;
    this.value = shares;
    const message = [reason, this.text].filter(Boolean).join('，');
    if (message) ZelvoBaseApp.showAndDismiss(reason ? 'error' : 'normal', message);
  }

  /** Nothing is left to pay. */
  end(message: string) {
    this.isPaid = true;
    this.value = undefined;
    tellDone(this.page, '支付成功', { message });
  }
}
