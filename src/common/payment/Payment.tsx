import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { JsonObject } from '@/models/json';
import { pages } from '@/pages';
import { Notifier } from '@/toolkit/Notifier';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import type { ViewState } from '@/toolkit/view';
import { call, tellFailure } from '../ask';
import { type Change, once, type Sending, tellToWait } from '../changes/change';
import type { Results } from '../changes/Results';
import { ZelvoBaseApp } from '../ZelvoBaseApp';
import { checkStillHere } from './checkStillHere';
import { openWeChat } from './openWeChat';
import { isPaid, setPaid } from './paidOrders';

/**
 * Handles a payment with several steps, and makes sure that the shopper pays only once, even if the connection fails or
 * they tap several times. Each page with a pay button creates its own `Payment`.
 */
export class Payment {
  /** True while the price is loading or a payment is being submitted. */
  readonly busy = new Notifier(false);
  private change?: Change;

  /**
   * @param thing Returns the event that identifies the order to pay for (see `change`). An order that doesn't exist yet
   * is identified by its origin, such as the cart.
   */
  constructor(
    private page: Pick<ViewState, 'isOnTop' | 'route' | 'whenSeen'>,
    private thing: () => object,
    private results: Results,
  ) {}

  /**
   * Runs `action` after a tap on the pay button, and shows the loading layer meanwhile. `action` must read the page's
   * fields before its first `await`, because the shopper has agreed to what they saw when they tapped. `fingerprint` is
   * a text that describes the payment, so that the same payment isn't sent twice.
   */
  async submit<T>(fingerprint: string, action: () => Promise<T | undefined>): Promise<T | undefined> {
    const { results } = this;
    const { route } = this.page;
    const thing = this.thing();
    // If the order has already been paid, show the outcome instead of paying again. The mall would accept a second
    // payment until it has confirmed the first.
    if (isPaid(thing)) {
      results.open(route);
      return undefined;
    }
    const run = (change: Change) => {
      this.change = change;
      // While the price is loading, `prepare` doesn't run `action`, so ask the shopper to wait.
      if (this.busy.value) tellToWait();
      return this.prepare(action);
    };
    // If another page has just submitted the same payment, this page shows the outcome, too.
    const joined = ({ mayBeDone }: Change) => mayBeDone && this.page.whenSeen(() => results.open(route));
    return once(thing, fingerprint, run, { results, joined });
  }

  /**
   * Runs `action` and shows the loading layer meanwhile. Does nothing if another action is still running. Pages also
   * use this function to load the price.
   */
  async prepare<T>(action: () => Promise<T>): Promise<T | undefined> {
    if (this.busy.value) return undefined;
    this.busy.value = true;
    try {
      return await ZelvoBaseApp.whileLoading(action());
    } finally {
      this.busy.value = false;
    }
  }

  /**
   * Sends the request that takes the shopper's money, unless they have left the page. Returns the request if the mall
   * has responded, even with a refusal. If the response was lost, the money might have been taken anyway, so the
   * shopper is led to the page that shows the outcome.
   */
  async send<R extends ZelvoBaseRequest>(
    request: R,
    { stillValid, ...sending }: Sending = {},
  ): Promise<R | undefined> {
    const isAgreed = !stillValid || (await stillValid());
    return this.checkStillHere() && isAgreed ? this.change!.send(request, sending) : undefined;
  }

  /** Remembers whether the same payment has been sent before without getting a response (see `Doubt`). */
  get doubt() {
    return this.change?.doubt;
  }

  /** True until the shopper leaves the page. */
  get isWanted() {
    return this.page.route.isWanted;
  }

  /**
   * Returns whether the shopper is still on the page. If not, a toast says that nothing was submitted. Call this before
   * every step of the payment.
   */
  checkStillHere() {
    return checkStillHere(this.page.route);
  }

  /** Returns whether the shopper has a payment password. If not, a dialog lets them set one. */
  async hasPayPassword() {
    const request = await call('user/checked/payPassword').handle();
    if (!this.checkStillHere()) return false;
    if (request.isSuccess()) return true;
    const message = request.getErrInfo();
    if (!message.includes('设置支付密码')) tellFailure(request, { toast: 'error' });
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
   * Opens WeChat for a payment, unless the shopper has left the page, and waits until WeChat is in the foreground.
   * `ended` is called when the app reports whether the payment has succeeded, even if the page has closed by then.
   * After a successful payment, all pages that follow the event `paid` reload.
   */
  async byWeChat(wxpay: JsonObject, ended: (isPaid: boolean) => void, paid = this.thing()) {
    const report = (isPaid: boolean) => {
      if (isPaid) {
        setPaid(paid);
        ZelvoEventBus.eventBus.fire(paid);
      }
      ended(isPaid);
    };
    if (this.page.isOnTop) await openWeChat(wxpay, report);
  }
}
