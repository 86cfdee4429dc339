import type { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { AddressRequest } from '@/mall/addresses/AddressRequest';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import type { SubmitMaterialOrderModel } from './SubmitMaterialOrderModel';

/**
 * The checkout preview that `ask` gets through `request`. Nothing after a failure, which a toast tells, nor for a
 * shopper without an address, whose address book opens instead.
 */
export async function previewToConfirm(
  request: ZelvoBaseRequest,
  ask: () => Promise<SubmitMaterialOrderModel | undefined>,
) {
  // The page that will show it comes along meanwhile.
  pages.MaterialGoodsOrderCreatePage.fetch()?.catch(() => {});
  const book = new AddressRequest();
  const addresses = await book.getAddressList();
  if (addresses?.length === 0) {
    ZelvoBaseApp.showAndDismiss('normal', '请添加收货地址');
    pageStack.push(<pages.AddressManagerPage isSelect />);
    return undefined;
  }
  const preview = addresses && (await ask());
  if (!preview) ZelvoBaseApp.showAndDismiss('error', (addresses ? request : book).getErrInfo());
  return preview;
}
