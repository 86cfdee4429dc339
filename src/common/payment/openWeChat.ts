import { PayStatusModel } from '@/core/events/PayStatusModel';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { JsonObject } from '@/models/json';

/**
 * Called with the app's next report on a payment. Reports don't contain an order number, but they are always about the
 * payment that was started last.
 */
let latest: ((isPaid: boolean) => void) | undefined;

ZelvoEventBus.eventBus.on(PayStatusModel, ({ isPaid }) => {
  console.log(`支付状态:${isPaid}`);
  const report = latest;
  latest = undefined;
  report?.(isPaid);
});

/** Ignores the next report, because it is about a payment on one of the app's own pages. */
export function ignoreNextReport() {
  latest = undefined;
}

/**
 * Opens WeChat for a payment, and waits until WeChat covers the module. `ended` is called with the app's report on the
 * payment.
 */
export async function openWeChat(wxpay: JsonObject, ended: (isPaid: boolean) => void) {
  const reported = new Promise<void>((resolve) => {
    latest = (isPaid) => {
      resolve();
      ended(isPaid);
    };
  });
  new ZelvoNativePagePlugin().gotoWxPay(wxpay);
  await untilAppCovers(reported);
}
