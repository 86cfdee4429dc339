import { OLGoodsDetailRequest, OLUserCheckRequest } from '@/api/OLGoodsDetailRequest';
import { follow } from '@/common/changes/follow';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoUtilsPlugin } from '@/core/ZelvoUtilsPlugin';
import { FailedView } from '@/kit/FailedView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { type Id, isObject } from '@/models/json';
import type { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { lazyViews } from '@/toolkit/lazyView';
import { ScrollController } from '@/toolkit/ScrollController';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { ViewState, view } from '@/toolkit/view';
import { OLGoodsDetailAddressChangeEvent } from './OLGoodsDetailAddressChangeEvent';
import { ZelvoGoodsBottomBarView } from './ZelvoGoodsBottomBarView';
import { ZelvoGoodsChildProductPage } from './ZelvoGoodsChildProductPage';
import { ZelvoGoodsDetailAlphaAppBar } from './ZelvoGoodsDetailAlphaAppBar';
import { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';

const { ZelvoGoodsChildDescPage, ZelvoGoodsChildCommentPage } = lazyViews({
  ZelvoGoodsChildDescPage: () => import('./ZelvoGoodsChildDescPage'),
  ZelvoGoodsChildCommentPage: () => import('./ZelvoGoodsChildCommentPage'),
});

interface GoodsDetailProps {
  /** The id of the flash sale from which the shopper opened the product. */
  secId?: string;
  /** The product's id. If it is undefined, the product and the tab come from the launch object's "params". */
  goodsId?: Id;
  activityType?: string;
  /** The tab that is shown first: 0 for the product, 1 for its description, 2 for its reviews. */
  index?: number;
}

export const ZelvoGoodsDetailPage = view(() => new GoodsDetailPageState());

class GoodsDetailPageState extends ViewState<GoodsDetailProps> {
  private goodsId?: Id;
  private activityType = '';
  private tabs!: TabController;
  private productScroll = new ScrollController();
  private dataManager = new ZelvoGoodsDetailDataManager();
  private goods = new Loaded((silent) => this.getGoodsDetail(silent));
  /** The error message if the product couldn't be loaded. */
  private failure?: string;
  /** The address that the shopper has chosen for Buy Now. If undefined, the mall uses the default address. */
  private address?: OLGoodsDetailAddressChangeEvent;
  /** Whether the account belongs to a seller. Sellers can't buy in the mall. */
  private isSeller = new Loaded(() => new OLUserCheckRequest().check());
  private isVideoPlaying = false;
  private isFullScreen = false;

  override initState() {
    // Several product pages can be open. An address that the shopper chooses on one of them applies to all.
    this.listen(OLGoodsDetailAddressChangeEvent, (address) => this.setState(() => (this.address = address)));
    this.redrawWith(this.isSeller);
    this.own(this.goods.listen(() => this.takeOver()));
    this.identify();
    this.goods.reload();
    // Reload the product after these events. They can change the number on the cart icon, the favourite star, the
    // number of followers, and whether the shopper can buy.
    follow(this, OLAddShopCartSuccess, this.goods);
    follow(
      this,
      OLGoodsCollectionDelete,
      this.goods,
      ({ goodsId }) => String(goodsId) === String(this.goodsId),
    );
    follow(
      this,
      StoreFollowEvent,
      this.goods,
      ({ storeId }) => storeId === this.goods.value?.detail?.user_id,
    );
    follow(this, OLUserTokenRefreshEvent, this.goods);
  }

  private identify() {
    const { goodsId, activityType = '', index = 0 } = this.props;
    const { params } = ZelvoBaseApp.getBaseMap();
    const given =
      goodsId === undefined && isObject(params)
        ? {
            goodsId: parse.parseId(params.goods_id),
            activityType: parse.parseString(params.activity_type),
            index: parse.parseInt(params.index),
          }
        : { goodsId, activityType, index };
    this.goodsId = given.goodsId || undefined;
    this.activityType = given.activityType;
    this.tabs = new TabController(3, [1, 2].includes(given.index) ? given.index : 0);
  }

  /** The message shown if the product id is missing or the page doesn't support the product. Otherwise undefined. */
  private get hindrance() {
    if (this.activityType === 'TEAMBUY_GOODS') return '拼团商品暂不支持购买';
    return this.goodsId === undefined ? S.no_data : undefined;
  }

  private async getGoodsDetail(silent: boolean): Promise<OLGoodsInfoModel | undefined> {
    this.isSeller.reload();
    if (this.hindrance) return undefined;
    const request = new OLGoodsDetailRequest();
    const answer = request.getGoodsInfo(this.goodsId!, this.props.secId);
    const layer = { page: this.route, letsTaps: !!this.goods.value };
    const goods = await (silent ? answer : ZelvoBaseApp.whileLoading(answer, layer));
    this.failure = goods ? undefined : request.getErrInfo();
    return goods;
  }

  private takeOver() {
    const { state, value } = this.goods;
    if (state === 'there') this.dataManager.init(value!.goods_info);
    this.setState();
  }

  private content() {
    const { hindrance, failure } = this;
    if (hindrance) return <ZelvoNoDataView text={hindrance} />;
    if (failure && !this.goods.value) return <FailedView text={failure} again={() => this.goods.reload()} />;
    return (
      <TabPages
        controller={this.tabs}
        page={(index) => this.tab(index)}
        areParts
        locked={this.isFullScreen}
        class="h-full"
      />
    );
  }

  private tab(index: number) {
    const goodsInfoModel = this.goods.value;
    if (index === 1)
      return (
        <ZelvoGoodsChildDescPage goodsInfo={goodsInfoModel?.goods_info} onRefresh={() => this.toProduct()} />
      );
    if (index === 2) return <ZelvoGoodsChildCommentPage id={this.goodsId} />;
    return (
      <ZelvoGoodsChildProductPage
        goodsInfo={goodsInfoModel}
        manager={this.dataManager}
        chosen={this.address}
        scrollController={this.productScroll}
        onLoadMore={() => this.tabs.select(1)}
        onSaleEnd={() => this.goods.reload({ silent: true })}
        isVideoPlaying={this.isVideoPlaying}
        isPlayed={(isPlaying) => this.isPlayed(isPlaying)}
        fullscreenVideo={() => this.fullscreenVideo()}
      />
    );
  }

  private isPlayed(isVideoPlaying: boolean) {
    this.setState(() => (this.isVideoPlaying = isVideoPlaying));
    if (this.isFullScreen) this.fullscreenVideo();
  }

  /** Turns full-screen video on or off. */
  private fullscreenVideo() {
    new ZelvoUtilsPlugin().orientationChange().catch(() => {});
    this.setState(() => (this.isFullScreen = !this.isFullScreen));
  }

  private toProduct() {
    this.productScroll.jumpTo(0);
    this.tabs.select(0);
  }

  build() {
    const { isSeller, isFullScreen } = this;
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        body={
          <>
            {this.content()}
            {!isFullScreen && (
              <ZelvoGoodsDetailAlphaAppBar
                tabController={this.tabs}
                tabs={[S.baby, S.details, S.evaluation]}
                scroll={this.productScroll}
                closeTap={() => this.route.close()}
                videoCloseTap={this.isVideoPlaying ? () => this.isPlayed(false) : undefined}
              />
            )}
          </>
        }
        bottomBar={
          !isSeller.value && (
            <div class="box-content h-[65px]">
              {this.goods.value && (
                <ZelvoGoodsBottomBarView
                  id={String(this.goodsId)}
                  goods={this.goods}
                  manager={this.dataManager}
                  addressId={this.address?.addressId}
                  sec_id={this.props.secId}
                />
              )}
            </div>
          )
        }
      />
    );
  }
}
