import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { Notifier } from '@/toolkit/Notifier';
import type { ViewState } from '@/toolkit/view';
import { centsText } from './cents';
import type { Shares } from './shares';
import { tellDone } from './tellDone';

/**
 * What is left of a bill or an order when the balance has paid its share and WeChat hasn't; nothing as long as WeChat may
 * still pay. The shopper is told, and again when he leaves it behind.
 */
export class UnpaidRest extends Notifier<Shares | undefined> {
  constructor(private page: Pick<ViewState, 'route' | 'whenSeen' | 'mounted'>) {
    super(undefined);
    page.route.closed.then(() => page.mounted && this.tell());
  }

  get text() {
    const { fromBalance = 0, byWeChat = 0 } = this.value ?? {};
    return fromBalance > 0 && `余额已支付${centsText(fromBalance)}元，剩余${centsText(byWeChat)}元未支付`;
  }

  /** @param reason Why WeChat couldn't be opened. */
  tell(shares = this.value, reason?: string) {
    this.value = shares;
    const message = [reason, this.text].filter(Boolean).join('，');
    if (message) ZelvoBaseApp.showAndDismiss(reason ? 'error' : 'normal', message);
  }

  /** Nothing is left to pay. */
  end(message: string) {
    this.value = undefined;
    tellDone(this.page, '支付成功', { message });
  }
}
