import { type Asking, askFor } from '@/common/ask';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { pages } from '@/pages';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import type { ViewState } from '@/toolkit/view';
import { UserStoreCodeModel } from '../models/UserStoreCodeModel';

/** The store behind a collection code. */
export const askForStore = (strkey: string, options?: Asking) =>
  askFor(UserStoreCodeModel, 'user/store/code', { strkey }, { toast: 'error', ...options });

/** The code that was scanned last. */
let latest = '';

/** Scans the collection code at a till. While its store is looked up, the shopper can scan another one. */
export const scanToPay = oneAtATime(async (page: Pick<ViewState, 'isOnTop'>) => {
  const strkey = await new ZelvoNativePagePlugin().gotoNativeQrScanPage().catch(() => undefined);
  if (strkey) openPayment(strkey, page);
});

/** Unless the shopper gives up meanwhile. */
async function openPayment(strkey: string, page: Pick<ViewState, 'isOnTop'>) {
  latest = strkey;
  const model = await askForStore(strkey);
  if (model && strkey === latest && page.isOnTop) pageStack.push(<pages.Pay model={model} strkey={strkey} />);
}
