import { askFor, askForList } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { NoticeSocket } from '@/core/NoticeSocket';
import { lastLocation } from '@/core/shopperLocation';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { loadUserIndex } from '../common/loadUserIndex';
import { StoreCard } from '../common/StoreCard';
import { BusinessListModel } from '../models/BusinessListModel';
import { BusinessOrderDetailModel } from '../models/BusinessOrderDetailModel';
import { BusinessShopListModel } from '../models/BusinessShopListModel';
import { DiscountCardQRCodeView } from './DiscountCardQRCodeView';

/**
 * The page with a voucher's QR code, which the store scans. The code is covered once the voucher has been used. Nearby
 * stores are listed below the code.
 */
export const DiscountCardQRCodePage = view(() => new DiscountCardQRCodePageState());

class DiscountCardQRCodePageState extends ViewState<{ orderId: string }> {
  private isUsed = false;
  private order = new Loaded(() => {
    const { orderId } = this.props;
    const options = { toast: 'error', quiet: true } as const;
    return askFor(BusinessOrderDetailModel, 'business/order/detail', { orderid: orderId }, options);
  });
  private account = new Loaded(() => loadUserIndex());
  private stores = new Loaded(() => this.askForStores());

  override initState() {
    this.redrawWith(this.stores);
    this.own(this.account.listen(() => this.hearOfUse()));
    for (const one of [this.account, this.order, this.stores]) one.reload();
    followUser(this, this.order);
    // If the account or the stores couldn't be loaded, they are reloaded together with the voucher.
    for (const one of [this.account, this.stores]) this.own(one.comeWith(this.order));
  }

  private hearOfUse() {
    if (this.account.state !== 'there') return;
    const socket = new NoticeSocket('discount', this.account.value?.id ?? null, (type) => {
      if (type !== '3') return;
      console.log('接收使用通知');
      this.setState(() => (this.isUsed = true));
    });
    this.own(() => socket.close());
  }

  private async askForStores() {
    const { latitude: lat, longitude: lng } = lastLocation() ?? {};
    const options = { toast: 'error', quiet: true } as const;
    const district = await askFor(BusinessListModel, 'business/info', { lat, lng }, options);
    if (!district || !this.mounted) return undefined;
    const around = { lat, lng, bid: district.bid ?? 0 };
    const asked = askForList(BusinessShopListModel, 'business/shop/list', around, options);
    return ZelvoBaseApp.whileLoading(asked, { page: this.route });
  }

  build() {
    const { value: stores = [] } = this.stores;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="消费" elevation={1} />}
        body={
          <ScrollView class="h-full">
            <div class="mx-3 my-[15px] min-h-[455px] rounded-[8px] bg-WhiteColor p-2.5">
              <LoadedView of={this.order}>
                {({ data }) => <DiscountCardQRCodeView order={data} isUsed={this.isUsed} />}
              </LoadedView>
            </div>
            {stores.length > 0 && (
              <>
                <AssetImage
                  src={R.assetsImagesOrluneMineCardTuijian}
                  class="mx-auto mt-2.5 mb-[15px] h-4 w-[65px]"
                />
                <div class="px-[15px]">
                  {stores.map((store) => (
                    <StoreCard key={store.user_id} store={store} tags="none" />
                  ))}
                </div>
              </>
            )}
          </ScrollView>
        }
      />
    );
  }
}
