import { PayStatusModel } from '@/core/events/PayStatusModel';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import type { JsonObject } from '@/models/json';

/** The app's reports don't say which payment they are about: it is the one that was started last. */
let latest: ((isPaid: boolean) => void) | undefined;

ZelvoEventBus.eventBus.on(PayStatusModel, ({ isPaid }) => {
  console.log(`支付状态:${isPaid}`);
  const report = latest;
  latest = undefined;
  report?.(isPaid);
});

/** The next report is about a payment that the app takes on a page of its own. */
export function expectOtherReport() {
  latest = undefined;
}

/** Ends when WeChat covers the module; `ended` gets the app's report of this payment. */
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
