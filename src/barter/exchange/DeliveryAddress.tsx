import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import type { AddressModel } from '@/models/AddressModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

/** The delivery address for the goods that the shopper wants. A tap opens the app's address book. */
export const DeliveryAddress = ({ address }: { address?: AddressModel | null }) => (
  <Tappable
    class="flex min-h-[65px] items-center justify-between gap-2.5 bg-WhiteColor px-5 py-2.5 text-sm text-TextBlackColor"
    onTap={() => new ZelvoNativePagePlugin().gotoNativeMyServiceDeliveryAddressPage()}
  >
    {address ? (
      <>
        <div class="min-w-0">
          <div class="wrap-anywhere">
            {address.consignee} {address.mobile}
          </div>
          <div class="mt-2 text-xs wrap-anywhere text-TextHintColor">
            {address.regions}
            {address.address}
          </div>
        </div>
        <AssetImage src={R.assetsImagesIconZupoBianjiaidi} class="ml-2.5 size-[17px]" />
      </>
    ) : (
      <>
        收货地址
        <div class="flex items-center gap-[3px] text-xs text-TextHintColor">
          请设置收货地址
          <AssetImage src={R.assetsImagesIconB2cHomeJiantuo} class="h-[15px] w-1.5" />
        </div>
      </>
    )}
  </Tappable>
);
