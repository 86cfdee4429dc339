import { follow } from '@/common/changes/follow';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { RowsView } from '@/common/RowsView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { wholeList } from '@/toolkit/PagedList';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AddressRefreshEvent, AddressRequest } from './AddressRequest';
import { UserAddressEditPage } from './UserAddressEditPage';
import type { UserAddressModel } from './UserAddressModel';

/** The shopper's address book. With `isSelect`, tapping an address closes the page with that address as the result. */
export const AddressManagerPage = view(() => new AddressManagerPageState());

class AddressManagerPageState extends ViewState<{ isSelect?: boolean }> {
  private addresses = wholeList((quiet) => new AddressRequest().getAddressList({ quiet }));

  override initState() {
    this.addresses.reload();
    follow(this, AddressRefreshEvent, this.addresses);
  }

  private async setDefault(address: UserAddressModel) {
    if (address.isDefault) return;
    const isDone = await new AddressRequest().setDefaultAddress(String(address.id));
    if (isDone && this.props.isSelect) this.route.close(address);
  }

  private async delete({ id }: UserAddressModel) {
    if (await new AddressRequest().deleteAddress(String(id))) this.addresses.remove((one) => one.id === id);
  }

  private async edit(address?: UserAddressModel) {
    await pageStack.push(<UserAddressEditPage addressId={address && String(address.id)} />).closed;
    this.addresses.refresh();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString="收货地址管理"
            actions={
              <Tappable class="p-3" aria-label="新增收货地址" onTap={() => this.edit()}>
                <svg viewBox="0 0 24 24" class="size-6 fill-none stroke-current stroke-2">
                  <path d="M12 4v16M4 12h16" stroke-linecap="round" />
                </svg>
              </Tappable>
            }
          />
        }
        body={
          <RowsView
            class="h-full"
            list={this.addresses}
            header={EasyRefreshView.head}
            footer={null}
            row={(address) => this.buildAddressItem(address)}
            empty={<ZelvoNoDataView text="请添加收货地址" onTap={() => this.edit()} />}
          />
        }
      />
    );
  }

  private buildAddressItem(address: UserAddressModel) {
    return (
      <Tappable
        key={address.id}
        data-address
        class={address === this.addresses.items.at(-1) ? 'pb-2.5' : ''}
        onTap={this.props.isSelect ? () => this.route.close(address) : undefined}
      >
        <ZelvoCardShapedContainer class="px-[15px] pt-[15px]">
          <div class="flex items-baseline gap-3">
            <ZelvoText textColorType="title" isBold maxLines={1}>
              {address.consignee}
            </ZelvoText>
            <ZelvoText textColorType="title" fontSize={15}>
              {address.mobile}
            </ZelvoText>
          </div>
          <ZelvoText class="mt-1.5 mb-3" fontSize={14} maxLines={2}>
            {address.address}
          </ZelvoText>
          <div class="flex items-center border-t border-hairline text-sm text-TextHintColor">
            <Tappable
              class="flex h-11 flex-1 items-center gap-2"
              role="radio"
              aria-checked={address.isDefault}
              onTap={() => this.setDefault(address)}
            >
              <span
                class={`size-4 rounded-full border ${address.isDefault ? 'border-5 border-action' : 'border-TextHintColor'}`}
              />
              设为默认
            </Tappable>
            <CardButton
              icon={R.assetsImagesIconZupoBianjiaidi}
              text="编辑"
              onTap={() => this.edit(address)}
            />
            <CardButton
              icon={R.assetsImagesIconQorbixIconDelete}
              text="删除"
              onTap={() => this.delete(address)}
            />
          </div>
        </ZelvoCardShapedContainer>
      </Tappable>
    );
  }
}

function CardButton({ icon, text, onTap }: { icon: string; text: string; onTap: () => void }) {
  return (
    <Tappable class="ml-5 flex h-11 items-center gap-1" onTap={() => onTap()}>
      <AssetImage src={icon} class="size-4" />
      {text}
    </Tappable>
  );
}
