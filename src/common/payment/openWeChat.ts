import { PayStatusModel } from '@/core/events/PayStatusModel';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { JsonObject } from '@/models/json';

/**
 * Called when the app next reports whether a payment has succeeded. The report doesn't contain an order number, but is
 * always about the payment that was started last.
 */
let latest: ((isPaid: boolean) => void) | undefined;

ZelvoEventBus.eventBus.on(PayStatusModel, ({ isPaid }) => {
  console.log(`支付状态:${isPaid}`);
  const report = latest;
  latest = undefined;
  report?.(isPaid);
});

/**
 * Ignores the app's next report. Call this function when the shopper starts a payment on one of the app's own pages,
 * because the next report is about that payment.
 */
export function ignoreNextReport() {
  latest = undefined;
}

/**
 * Opens WeChat for a payment, and waits until WeChat is in the foreground. `ended` is called when the app reports
 * whether the payment has succeeded.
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
