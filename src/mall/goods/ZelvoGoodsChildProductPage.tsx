import { silently } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { R } from '@/kit/R';
import { AddressRefreshEvent } from '@/mall/addresses/AddressRequest';
import type { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { lazyViews } from '@/toolkit/lazyView';
import { RefreshView } from '@/toolkit/RefreshView';
import type { ScrollController } from '@/toolkit/ScrollController';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AddressRequest } from '../addresses/AddressRequest';
import { OLGoodsDetailAddressChangeEvent } from './OLGoodsDetailAddressChangeEvent';
import { ZelvoGoodsDetailFooter } from './pullBetweenTabs';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';
import { ZelvoGoodsImgBannerView } from './ZelvoGoodsImgBannerView';
import { ZelvoGoodsInformationView } from './ZelvoGoodsInformationView';
import { ZelvoGoodsOtherView } from './ZelvoGoodsOtherView';
import { ZelvoGoodsShopView } from './ZelvoGoodsShopView';
import { ZelvoGoodsYouLikeAndBrowsingHistoryView } from './ZelvoGoodsYouLikeAndBrowsingHistoryView';
import { ZUPOGoodsSeckillView } from './ZUPOGoodsSeckillView';
import { ZUPOGoodsStockView } from './ZUPOGoodsStockView';

interface ProductPageProps {
  /** Undefined until the product has loaded. */
  goodsInfo?: OLGoodsInfoModel;
  manager: ZelvoGoodsDetailDataManager;
  /** The address that the shopper has chosen for Buy Now. */
  chosen?: OLGoodsDetailAddressChangeEvent;
  scrollController: ScrollController;
  /** Called when the shopper pulls up at the bottom of this tab, to open the description tab. */
  onLoadMore: () => void;
  /** Called at the end of the flash sale, to reload the price. */
  onSaleEnd: () => unknown;
  /** True while the product's video plays in place of the pictures. */
  isVideoPlaying: boolean;
  /** Called when the shopper starts the video, and when it ends. */
  isPlayed: (isPlaying: boolean) => void;
  fullscreenVideo: () => void;
}

const { ZelvoGoodsDetailVideoView } = lazyViews({
  ZelvoGoodsDetailVideoView: () => import('./ZelvoGoodsDetailVideoView'),
});

/**
 * The first tab of the product page, with the pictures, the price, the quantity, the delivery address and the store.
 */
export const ZelvoGoodsChildProductPage = view(() => new ProductPageState());

class ProductPageState extends ViewState<ProductPageProps> {
  private addresses = new Loaded(() => new AddressRequest().getAddressList(silently));

  override initState() {
    this.redrawWith(this.addresses);
    this.own(this.addresses.listen(() => this.checkChosen()));
    onOtherUser(this, () => this.addresses.clear());
    this.listen(OLUserTokenRefreshEvent, () => this.addresses.reload());
    follow(this, AddressRefreshEvent, this.addresses);
    this.addresses.reload();
  }

  /** Updates the chosen address if it has been changed or deleted in the address book. */
  private checkChosen() {
    const { addressId, address } = this.props.chosen ?? {};
    if (!addressId || this.addresses.state !== 'there') return;
    const now = this.addresses.value?.find(({ id }) => String(id) === addressId);
    if (now && now.address === address) return;
    ZelvoEventBus.eventBus.fire(
      new OLGoodsDetailAddressChangeEvent(String(now?.id ?? ''), now?.address ?? ''),
    );
  }

  /**
   * Returns the default address. While the addresses are loading, returns an empty line instead, so that the content
   * below doesn't move when the address appears.
   */
  private addressLines() {
    const { value, state } = this.addresses;
    if (!value) return ZelvoBaseApp.getToken() && state !== 'failed' ? [''] : [];
    return value.filter((one) => one.isDefault).map((one) => one.address);
  }

  private mediaArea() {
    const { goodsInfo, manager, isVideoPlaying, isPlayed, fullscreenVideo } = this.props;
    const video = manager.videoInfo?.url;
    if (video && isVideoPlaying)
      return (
        <ZelvoGoodsDetailVideoView
          url={video}
          playEnd={() => isPlayed(false)}
          fullscreenChange={fullscreenVideo}
        />
      );
    return (
      <div class="relative">
        <ZelvoGoodsImgBannerView pictures={goodsInfo?.photoList ?? []} />
        {video && (
          <Tappable
            class="absolute bottom-7 left-1/2 flex transform-[translateX(-50%)] items-center gap-1.5 rounded-full bg-TransparentWhiteColor p-1 pr-3 text-xs"
            onTap={() => isPlayed(true)}
          >
            <img class="size-6" src={R.assetsImagesIconQorbixIconGoodsVideoplayerPlay} alt="播放" />
            0'00"
          </Tappable>
        )}
      </div>
    );
  }

  build() {
    const { goodsInfo, manager, chosen, scrollController, onLoadMore } = this.props;
    const goods = goodsInfo?.goods_info;
    return (
      <RefreshView
        class="h-full"
        scroll={scrollController}
        footer={ZelvoGoodsDetailFooter(S.parameter_details)}
        onLoad={onLoadMore}
      >
        {this.mediaArea()}
        {goods ? <ZelvoGoodsInformationView goods={goods} /> : <div class="h-43.5" />}
        {goods?.isInSeckill && <ZUPOGoodsSeckillView goods={goods} onEnd={this.props.onSaleEnd} />}
        <ZUPOGoodsStockView stock={goods?.stock} manager={manager} />
        {this.addressLines().map((address, index) => (
          <ZelvoGoodsOtherView key={index} address={chosen?.addressId ? chosen.address : address} />
        ))}
        {goodsInfo?.detail && <ZelvoGoodsShopView shop={goodsInfo.detail} followers={goodsInfo.coll_num} />}
        <ZelvoGoodsYouLikeAndBrowsingHistoryView goods={goodsInfo?.recommend} />
      </RefreshView>
    );
  }
}
