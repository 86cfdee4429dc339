import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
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
import { hasStayed } from './hasStayed';
import { openWeChat } from './openWeChat';
import { isPaid, setPaid } from './paidOrders';

/**
 * For a page that takes the shopper's money in several steps: whatever the line does and however often the shopper
 * taps, here or on another page, it is taken once. Each such page has one of these.
 */
export class Payment {
  /** True while something is on its way. */
  readonly busy = new Notifier(false);
  private change?: Change;

  /** @param thing What is paid: an order, or what it will come from. */
  constructor(
    private page: Pick<ViewState, 'isOnTop' | 'route' | 'whenSeen'>,
    private thing: () => object,
    private results: Results,
  ) {}

  /**
   * Runs what a tap begins, under the loading layer. `action` reads the page's fields before it first waits: what was
   * shown at the tap is what counts. `wish` tells it from another one for the same thing.
   */
  async submit<T>(wish: string, action: () => Promise<T | undefined>): Promise<T | undefined> {
    const { results } = this;
    const { route } = this.page;
    const thing = this.thing();
    // The mall would take it a second time as long as it doesn't know.
    if (isPaid(thing)) {
      results.open(route);
      return undefined;
    }
    const run = (change: Change) => {
      this.change = change;
      // What it costs is still on its way.
      if (this.busy.value) tellToWait();
      return this.prepare(action);
    };
    // What another page has just submitted shows there too.
    const joined = ({ isTaken }: Change) => isTaken && this.page.whenSeen(() => results.open(route));
    return once(thing, wish, run, { results, joined });
  }

  /** Runs what has to be there before a tap can mean anything; does nothing while something is on its way. */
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
   * Sends what must not be sent twice, unless the shopper has left, and gives the request once the mall has answered it,
   * well or badly. Without an answer nobody knows whether the money is gone: the shopper is led to where it shows.
   */
  async send<R extends ZelvoBaseRequest>(
    request: R,
    { stillValid, ...sending }: Sending = {},
  ): Promise<R | undefined> {
    const isAgreed = !stillValid || (await stillValid());
    return this.hasStayed() && isAgreed ? this.change!.send(request, sending) : undefined;
  }

  /** Whether what was submitted last may have been done without anybody knowing. */
  get doubt() {
    return this.change?.doubt;
  }

  /** The shopper hasn't left. */
  get isWanted() {
    return this.page.route.isWanted;
  }

  /** Before each further step. */
  hasStayed() {
    return hasStayed(this.page.route);
  }

  /** Whether the shopper has a pay password. One who has none is led to set it. */
  async hasPayPassword() {
    const request = await call('user/checked/payPassword').handle();
    if (!this.hasStayed()) return false;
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
   * Hands a payment to WeChat, and ends when that covers the module. `ended` gets the app's report of this payment
   * and of no other, also when the page is gone by then; who shows what is paid hears of a success. WeChat doesn't open
   * for a page that the shopper has left.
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
