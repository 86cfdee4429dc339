import { follow } from '@/common/changes/follow';
import { GoodsAddress } from '@/common/GoodsAddress';
import { followUser } from '@/common/onOtherUser';
import { WaitingView } from '@/common/WaitingView';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AppReturnEvent } from '@/core/appReturn';
import { untilAppCovers } from '@/core/untilAppCovers';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoRow } from '@/kit/ZelvoRow';
import type { AddressModel } from '@/models/AddressModel';
import type { Id } from '@/models/json';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { GiftcardGoodsModel } from './GiftcardGoodsModel';
import { GiftGoods } from './GiftGoods';

export interface PickUpProps {
  giftCardGoodsModel: GiftcardGoodsModel;
  cardNo: string;
  /**
   * Called when the shopper confirms the order. Pass `stillValid` on to `change`, so that the order isn't sent if the
   * address has changed since the tap.
   */
  onPickup: (goodsId: Id, addressId: Id, stillValid: () => Promise<boolean>) => void;
}

/** The sheet where the shopper confirms the delivery address before they order a product with a gift card. */
export const GiftCardGoodsListPickUpBottomSheetView = view(() => new PickUpBottomSheetState());

class PickUpBottomSheetState extends ViewState<PickUpProps> {
  private address = new GoodsAddress({ failure: '请求失败' });

  override initState() {
    this.redrawWith(this.address);
    followUser(this, this.address);
    follow(this, AppReturnEvent, this.address);
    this.address.reload();
  }

  private chooseAddress = oneAtATime(() => untilAppCovers(this.openAddressBook()));

  /** Opens the app's address book, then reloads the address, because the shopper might have edited it there. */
  private async openAddressBook() {
    const chosen = await new ZelvoNativePagePlugin().gotoAddressListPage();
    if (chosen) this.address.choose(String(chosen.address_id));
    if (this.mounted) this.address.reload();
  }

  private confirm = async () => {
    const { giftCardGoodsModel, onPickup } = this.props;
    const id = this.address.value?.id;
    const stillValid = this.address.asSeen();
    if (id) onPickup(giftCardGoodsModel.goods_id, id, stillValid);
    else if (await stillValid()) ZelvoBaseApp.showAndDismiss('normal', S.gift_address_request);
  };

  build() {
    const { giftCardGoodsModel, cardNo } = this.props;
    return (
      <div class="flex min-h-[min(422px,80vh)] flex-col overflow-y-auto text-TextBlackColor">
        <div class="border-b border-hairline text-center text-[17px] leading-11">
          {S.confirm_receive_address}
        </div>
        <div class="flex min-h-[105px] flex-col justify-center border-b border-hairline">
          {this.buildAddress()}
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
          onTap={() => withLogin(this.confirm)}
        />
      </div>
    );
  }

  private buildAddress() {
    const { state, value } = this.address;
    if (state === 'failed') return <NoAddress text={S.no_data} onTap={() => this.address.reload()} />;
    if (state !== 'there') return <WaitingView />;
    return value ? <Address address={value} /> : <NoAddress text={S.gift_address_shipping} />;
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
