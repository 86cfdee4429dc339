import { type Asking, askFor } from '@/common/ask';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { pages } from '@/pages';
import { latestTap } from '@/toolkit/latestTap';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { UserStoreCodeModel } from '../models/UserStoreCodeModel';

/** Loads the store that a payment code belongs to. */
export const askForStore = (strkey: string, options?: Asking) =>
  askFor(UserStoreCodeModel, 'user/store/code', { strkey }, { toast: 'error', ...options });

/**
 * Opens the scanner for a store's payment code. While the store is loading, the shopper can already scan another code.
 */
export const scanToPay = oneAtATime(() => untilAppCovers(scan()));

async function scan() {
  const strkey = await new ZelvoNativePagePlugin().gotoNativeQrScanPage();
  if (strkey) openPayment(strkey);
}

/**
 * Loads the store that a scanned code belongs to, and opens the payment page. Doesn't open it if the shopper went to
 * another page while the store was loading.
 */
const openPayment = latestTap(
  async (strkey: string) => {
    const page = pageStack.here;
    const model = await askForStore(strkey);
    return page?.isOnTop ? model : undefined;
  },
  (model, strkey) => model && pageStack.push(<pages.Pay model={model} strkey={strkey} />),
);
