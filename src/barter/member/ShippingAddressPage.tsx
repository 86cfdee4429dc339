import { AddressListRequests } from '@/api/AddressListRequests';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { AddressModel } from '@/models/AddressModel';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { StatefulView, ViewState } from '@/toolkit/view';
import { LogoAppBar } from '../common/LogoAppBar';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { SplitLineWidget } from '../common/SplitLineWidget';

/** The shopper's addresses. The mark "default" can be moved on this page alone; new ones are added in the app. */
export class ShippingAddressPage extends StatefulView {
  createState() {
    return new ShippingAddressPageState();
  }
}

class ShippingAddressPageState extends ViewState<ShippingAddressPage> {
  private addresses: AddressModel[] = [];
  private defaultIndex = -1;

  override initState() {
    this.loadAddressList();
  }

  private async loadAddressList() {
    const request = await new AddressListRequests({ token: ZelvoBaseApp.getToken() }).handle();
    this.setState(() => {
      this.addresses = request.getList() ?? [];
      this.defaultIndex = this.addresses.findIndex((address) => address.default_address);
    });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<LogoAppBar />}
        body={
          <ScrollView class="h-full">
            {this.addresses.map((address, index) => this.buildAddressCell(address, index))}
          </ScrollView>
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

  private buildAddressCell(address: AddressModel, index: number) {
    const isDefault = index === this.defaultIndex;
    const makeDefault = () =>
      this.setState(() => {
        this.defaultIndex = index;
      });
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
            {isDefault && <span class="rounded-[1px] bg-[#fd3e3e] px-1 text-[10px] text-white">默认</span>}
          </div>
          <div class="mt-1.5 line-clamp-2 text-xs text-TextHintColor">
            {address.country_name}
            {address.province_name}
            {address.city_name}
            {address.district_name}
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
              class={`size-4 rounded-full border ${isDefault ? 'border-5 border-[#fd3e3e]' : 'border-TextHintColor'}`}
            />
            设为默认
          </Tappable>
          <AssetImage src={R.assetsImagesIconZupoBianjiaidi} class="h-[18px] w-[13px]" />
        </div>
      </Tappable>
    );
  }
}
