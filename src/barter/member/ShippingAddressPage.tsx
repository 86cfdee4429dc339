import { AddressListRequests } from '@/api/AddressListRequests';
import { askBy, withoutToast } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AppReturnEvent } from '@/core/appReturn';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { AddressModel } from '@/models/AddressModel';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { LogoAppBar } from '../common/LogoAppBar';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { SplitLineWidget } from '../common/SplitLineWidget';

/**
 * The list of the shopper's addresses. New addresses are added on the app's own page. The shopper can select another
 * default address, but saving it isn't implemented yet.
 */
export const ShippingAddressPage = view(() => new ShippingAddressPageState());

class ShippingAddressPageState extends ViewState {
  private addresses = new Loaded(async () => {
    const request = new AddressListRequests({ token: ZelvoBaseApp.getToken() });
    const addresses = await askBy(request, () => request.getList(), withoutToast);
    this.marked = addresses?.find((address) => address.default_address);
    return addresses;
  });
  /** The address that is marked as the default. */
  private marked?: AddressModel;

  override initState() {
    follow(this, AppReturnEvent, this.addresses);
    followUser(this, this.addresses);
    this.addresses.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<LogoAppBar />}
        body={
          <LoadedView of={this.addresses}>
            {(addresses) => (
              <ScrollView class="h-full">
                {addresses.map((address) => this.buildAddressCell(address))}
              </ScrollView>
            )}
          </LoadedView>
        }
        bottomBar={
          <RoundColorBtnWidget
            text="新增地址"
            onTap={() => new ZelvoNativePagePlugin().gotoNativeMyServiceDeliveryAddressPage()}
          />
        }
      />
    );
  }

  private buildAddressCell(address: AddressModel) {
    const isDefault = address === this.marked;
    const makeDefault = () => this.setState(() => (this.marked = address));
    return (
      <Tappable
        key={address.address_id}
        data-address
        class="mt-2.5 bg-WhiteColor"
        onTap={() => pageStack.push(<pages.AddShippingAddressPage address={address} />)}
      >
        <div class="px-[15px] py-3">
          <div class="flex flex-wrap items-center gap-x-1 text-sm text-TextBlackColor">
            <span class="wrap-anywhere">{address.consignee}</span>
            <span>{address.mobile}</span>
            {isDefault && <span class="rounded-[1px] bg-barter px-1 text-[10px] text-white">默认</span>}
          </div>
          <div class="mt-1.5 line-clamp-2 text-xs text-TextHintColor">
            {address.regions}
            {address.address}
          </div>
        </div>
        <SplitLineWidget />
        <div class="flex min-h-11 items-center justify-between px-[15px]">
          <Tappable
            role="radio"
            aria-checked={isDefault}
            class="flex items-center gap-2 py-2.5 text-sm text-TextBlackColor"
            onTap={makeDefault}
          >
            <span
              class={`size-4 rounded-full border ${isDefault ? 'border-5 border-barter' : 'border-TextHintColor'}`}
            />
            设为默认
          </Tappable>
          <AssetImage src={R.assetsImagesIconZupoBianjiaidi} class="h-[18px] w-[13px]" />
        </div>
      </Tappable>
    );
  }
}
