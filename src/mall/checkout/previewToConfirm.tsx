import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AddressRequest } from '@/mall/addresses/AddressRequest';
import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { ViewState } from '@/toolkit/view';
import type { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

/** Returns the checkout preview that `ask` loads. If the shopper has no address yet, opens the address book instead. */
export async function previewToConfirm(
  page: ViewState,
  ask: (addresses: UserAddressModel[]) => Promise<SubmitMaterialOrderModel | undefined>,
) {
  // Preload the code of the checkout page while the requests are running.
  pages.MaterialGoodsOrderCreatePage.fetch()?.catch(() => {});
  const addresses = await new AddressRequest().getAddressList({ quiet: true, toast: 'error' });
  if (addresses?.length) return ask(addresses);
  if (addresses && page.isOnTop) {
    ZelvoBaseApp.showAndDismiss('normal', '请添加收货地址');
    pageStack.push(<pages.AddressManagerPage isSelect />);
  }
  return undefined;
}
