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
  /** WeChat was opened for it, and the app hasn't reported what came of it. */
  mayBePaid = false;
  private isPaid = false;

  constructor(
    private page: Pick<ViewState, 'route' | 'whenSeen' | 'mounted'>,
    private payment: Payment,
  ) {
    super(undefined);
    page.route.closed.then(() => page.mounted && this.tell());
  }

  get text() {
    const { fromBalance = 0, byWeChat = 0 } = this.value ?? {};
    const fate = this.mayBePaid ? '未收到支付结果' : '未支付';
    return fromBalance > 0 && `余额已支付${centsText(fromBalance)}元，剩余${centsText(byWeChat)}元${fate}`;
  }

  /** Has WeChat pay it. Before the app's report, the shopper is asked whether he wants to submit the same again. */
  async byWeChat(wxpay: JsonObject, ended: (isPaid: boolean) => unknown) {
    const { doubt } = this.payment;
    this.mayBePaid = true;
    doubt?.begin();
    await this.payment.byWeChat(wxpay, (isPaid) => {
      this.mayBePaid = false;
      doubt?.end();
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
