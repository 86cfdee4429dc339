import { withLogin } from '@/common/withLogin';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import type { UserAddressModel } from '../addresses/UserAddressModel';
import { OLGoodsDetailAddressChangeEvent } from './OLGoodsDetailAddressChangeEvent';

/** Shows the delivery address. Tapping it opens the address book, where the shopper can choose another address. */
export function ZelvoGoodsOtherView({ address }: { address?: string }) {
  return (
    <Tappable
      class="flex min-h-12 items-center gap-3 border-t-8 border-CommonBGColor px-4 py-3 text-[15px]"
      onTap={() => withLogin(pick)}
    >
      {S.send_to}
      <ZelvoText class="flex-1" textColorType="title" fontSize={15} maxLines={2}>
        {address}
      </ZelvoText>
      <AssetImage src={R.assetsImagesIconQorbixIconHeaderRightArrow} class="size-3.75" />
    </Tappable>
  );
}

async function pick() {
  const book = pageStack.push<UserAddressModel>(<pages.AddressManagerPage isSelect />);
  const address = await book.closed;
  if (address)
    ZelvoEventBus.eventBus.fire(
      new OLGoodsDetailAddressChangeEvent(String(address.id), address.address ?? ''),
    );
}
