import { AddressListRequests } from '@/api/AddressListRequests';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askBy } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { WaitingView } from '@/common/WaitingView';
import { appLeft } from '@/core/appLeft';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoRow } from '@/kit/ZelvoRow';
import type { AddressModel } from '@/models/AddressModel';
import type { Id } from '@/models/json';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { GiftcardGoodsModel } from './GiftcardGoodsModel';
import { GiftGoods } from './GiftGoods';

export interface PickUpProps {
  giftCardGoodsModel: GiftcardGoodsModel;
  cardNo: string;
  /** The shopper wants the goods, sent to this address. */
  onPickup: (goodsId: Id, addressId: Id) => void;
}

/** Asks where the goods of a gift card go. */
export const GiftCardGoodsListPickUpBottomSheetView = view(() => new PickUpBottomSheetState());

class PickUpBottomSheetState extends ViewState<PickUpProps> {
  /** What the shopper has chosen in the app's address book; at first the default address counts. */
  private chosenId?: string;
  /** Null: there is none. */
  private address = new Loaded(() => this.getAddress());

  override initState() {
    this.address.reload();
  }

  private async getAddress(): Promise<AddressModel | null | undefined> {
    const request = new AddressListRequests({ token: ZelvoBaseApp.getToken() });
    const addresses = await askBy(request, () => request.getList(), { quiet: true, failure: '请求失败' });
    if (!addresses) return undefined;
    const { chosenId } = this;
    const isWanted = ({ id, default_address }: AddressModel) =>
      chosenId === undefined ? default_address : String(id) === chosenId;
    return addresses.findLast(isWanted) ?? this.address.value ?? null;
  }

  private chooseAddress = oneAtATime(() => appLeft(this.openAddressBook()));

  private async openAddressBook() {
    const chosen = await new ZelvoNativePagePlugin().gotoAddressListPage();
    if (!chosen || !this.mounted) return;
    this.chosenId = String(chosen.address_id);
    this.address.reload();
  }

  private confirm = () => {
    const { giftCardGoodsModel, onPickup } = this.props;
    const { state, value } = this.address;
    // The goods must not go to the old address while the one just chosen is on its way.
    if (state === 'loading') return;
    const id = value?.id;
    if (id) onPickup(giftCardGoodsModel.goods_id, id);
    else ZelvoBaseApp.showAndDismiss('normal', S.gift_address_request);
  };

  build() {
    const { giftCardGoodsModel, cardNo } = this.props;
    return (
      <div class="flex min-h-[422px] flex-col overflow-y-auto text-TextBlackColor">
        <div class="border-b border-hairline text-center text-[17px] leading-11">
          {S.confirm_receive_address}
        </div>
        <div class="flex min-h-[105px] flex-col justify-center border-b border-hairline">
          <LoadedView
            of={this.address}
            failed={<NoAddress text={S.no_data} onTap={() => this.address.reload()} />}
          >
            {(address) => this.buildAddress(address)}
          </LoadedView>
        </div>
        <Tappable onTap={() => this.chooseAddress()}>
          <ZelvoRow class="min-h-11 justify-between pl-[15px] text-[15px]" isShowRightArrow>
            {S.select_other_receive_address}
          </ZelvoRow>
        </Tappable>
        <div class="border-y-10 border-CommonBGColor">
          <GiftGoods img={giftCardGoodsModel.img} name={giftCardGoodsModel.goods_name}>
            <div class="text-sm text-TextHintColor">
              {S.card_number}
              {cardNo}
            </div>
          </GiftGoods>
        </div>
        <ZelvoGradientButton
          text={S.pick_up_right_now}
          class="mx-[30px] my-5 min-h-11"
          onTap={this.confirm}
        />
      </div>
    );
  }

  private buildAddress(address: AddressModel | null) {
    if (this.address.state === 'loading') return <WaitingView />;
    return address ? <Address address={address} /> : <NoAddress text={S.gift_address_shipping} />;
  }
}

const NoAddress = ({ text, onTap }: { text: string; onTap?: () => void }) => (
  <Tappable class="p-3 text-center text-[19px] font-bold" onTap={onTap}>
    {text}
  </Tappable>
);

const Address = ({ address }: { address: AddressModel }) => (
  <div class="flex items-center gap-2.5 px-[15px] py-2">
    <AssetImage src={R.assetsImagesIconQorbixNormalIconPresentcardGoodsListAddress} class="size-[35px]" />
    <div class="min-w-0 grow">
      <div class="flex items-baseline gap-[26px]">
        <span class="truncate text-[19px] font-bold">{address.consignee}</span>
        <span class="text-[13px]">{address.mobile}</span>
      </div>
      <div class="mt-1 line-clamp-2 text-[13px] whitespace-pre-wrap">
        {address.regions.join('   ')}
        {address.address}
      </div>
    </div>
    <AssetImage src={R.assetsImagesIconQorbixNormalIconPresentcardGoodsListSelect} class="size-[30px]" />
  </div>
);
