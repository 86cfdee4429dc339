import { type Asking, askFor } from '@/common/ask';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { ViewState } from '@/toolkit/view';
import { UserStoreCodeModel } from '../models/UserStoreCodeModel';

/** The store behind a collection code. */
export const askForStore = (strkey: string, options?: Asking) =>
  askFor(UserStoreCodeModel, 'user/store/code', { strkey }, { toast: 'error', ...options });

/** Scans the collection code at a till and opens the payment there, unless the shopper gives up meanwhile. */
export async function scanToPay(page: Pick<ViewState, 'isOnTop'>) {
  const strkey = await new ZelvoNativePagePlugin().gotoNativeQrScanPage().catch(() => undefined);
  const model = strkey && (await askForStore(strkey));
  if (model && page.isOnTop) pageStack.push(<pages.Pay model={model} strkey={strkey} />);
}
