import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { JsonObject } from '@/models/json';
import { pages } from '@/pages';
import { Notifier } from '@/toolkit/Notifier';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import type { ViewState } from '@/toolkit/view';
import { openWeChat } from './openWeChat';

export interface PaymentResults {
  /** The button that leads there: "查看订单". */
  label: string;
  /** Puts the page that shows what became of a submission in the place of the one that sent it. */
  open: () => void;
}

class PayPasswordRequest extends ZelvoBaseRequest {
  endpoint = 'user/checked/payPassword';
}

/**
 * For a page that takes the shopper's money: whatever the line does and however often the shopper taps, it is taken
 * once. Each such page has one of these.
 */
export class Payment {
  /** True while something is on its way. Taps do nothing then. */
  readonly busy = new Notifier(false);
  /** Something was sent, and no answer came. */
  private isUnknown = false;

  constructor(
    private page: Pick<ViewState, 'isOnTop' | 'route' | 'whenSeen'>,
    private results: PaymentResults,
  ) {}

  /**
   * Runs what a tap begins, under the loading layer; other taps do nothing until it has ended. `action` reads the
   * page's fields before it first waits: what was shown at the tap is what counts.
   */
  async submit<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (this.busy.value) return undefined;
    if (this.isUnknown) {
      this.explain();
      return undefined;
    }
    this.busy.value = true;
    try {
      return await ZelvoBaseApp.whileLoading(action());
    } finally {
      this.busy.value = false;
    }
  }

  /**
   * Sends what must not be sent twice, and gives the request once the mall has answered it, well or badly. Without an
   * answer nobody knows whether the money is gone: the shopper is led to where it shows, and the page sends no more.
   */
  async send<R extends ZelvoBaseRequest>(request: R): Promise<R | undefined> {
    await request.handle();
    if (request.hasAnswer) return request;
    this.isUnknown = true;
    if (this.page.route.isOpen) this.page.whenSeen(() => this.explain());
    else ZelvoBaseApp.showAndDismiss('normal', `没有收到提交结果，请${this.results.label}`);
    return undefined;
  }

  private async explain() {
    const alert = showAlert({
      title: '提示',
      message: '网络异常，没有收到提交结果。请先查看是否已提交成功，以免重复提交。',
      buttons: [{ text: this.results.label }],
    });
    await alert.closed;
    this.results.open();
  }

  /** Whether the shopper has a pay password. One who has none is led to set it. */
  async hasPayPassword() {
    const request = await new PayPasswordRequest().handle();
    if (request.isSuccess()) return true;
    const message = request.getErrInfo();
    if (!message.includes('设置支付密码')) ZelvoBaseApp.showAndDismiss('error', message);
    else if (this.page.isOnTop)
      showAlert({
        title: '提示',
        message,
        buttons: [
          { text: '取消' },
          { text: '去设置', onTap: () => pageStack.push(<pages.SetUpPawPage type="pay" />) },
        ],
      });
    return false;
  }

  /**
   * Hands a payment to WeChat, and ends when that covers the module. `ended` gets the app's report of this payment
   * and of no other, also when the page is gone by then. WeChat doesn't open for a page that the shopper has left.
   */
  async byWeChat(wxpay: JsonObject, ended: (isPaid: boolean) => void) {
    if (this.page.isOnTop) await openWeChat(wxpay, ended);
  }
}
