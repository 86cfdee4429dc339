import type { Params } from '@/api/ZelvoBaseRequest';
import { askFor, silently } from '@/common/ask';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { OLMallHomeGoodsGridItem } from '@/common/OLMallHomeGoodsGridItem';
import { RowsView } from '@/common/RowsView';
import { PinnedSortTabs } from '@/common/SortTabs';
import { WaitingView } from '@/common/WaitingView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { NearbyPagedRequest } from '@/locallife/api/NearbyPagedRequest';
import { openAdvertisement } from '@/locallife/common/openAdvertisement';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { pages } from '@/pages';
import { Loaded } from '@/toolkit/Loaded';
import { preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { RefreshController } from '@/toolkit/RefreshController';
import { ScrollController } from '@/toolkit/ScrollController';
import { ViewState, view } from '@/toolkit/view';
import { Banners } from '../common/Banners';
import { FloatingButton } from '../common/FloatingButton';
import { MallHomeAppBarBottomBar } from './MallHomeAppBarBottomBar';
import { OLMallHomeADView } from './OLMallHomeADView';
import { OLMallHomeBannerModel } from './OLMallHomeBannerModel';
import { OLMallHomeBrowseView } from './OLMallHomeBrowseView';
import { OLMallHomePromotionView } from './OLMallHomePromotionView';
import { OLMallHomeSeckillView } from './OLMallHomeSeckillView';
import { loadRunningSale } from './RunningSale';

/** Loads the products on the mall tab. To sort them, set `price_desc` or `sales_volume` to "asc" or "desc". */
class OLMallHomeRequest extends NearbyPagedRequest<OLGoodsModel, Params<'price_desc' | 'sales_volume'>> {
  endpoint = 'index/goods';
  protected model = OLGoodsModel;

  protected override pageParameters(page: number) {
    return { page };
  }
}

/** After this many products, the category page opens, where the shopper can find more. */
const mostGoods = 100;

/** The tab of the nearby-stores edition that shows the mall's own products. */
export const OLMallHomePage = view(() => new OLMallHomePageState());

class OLMallHomePageState extends ViewState {
  private refresh = new RefreshController();
  private scroll = new ScrollController();
  private home = new Loaded(() => askFor(OLMallHomeBannerModel, 'index', {}, silently));
  private sale = new Loaded(loadRunningSale);
  private sort = new GoodsSort();
  private goods = mallList(
    () => {
      const { index, direction } = this.sort;
      return new OLMallHomeRequest([{}, { price_desc: direction }, { sales_volume: direction }][index]);
    },
    { id: ({ goods_id }) => goods_id, failure: null },
  );

  /**
   * True once the page shows its content. The page waits until all of it has been loaded, because a block that appears
   * later would push the products down.
   */
  private isContentShown = false;

  override initState() {
    this.redrawWith(this.home, this.sale);
    this.own(this.goods.listen(() => this.leadToCategories()));
    const show = () => this.setState(() => (this.isContentShown = true));
    this.load().then(show);
    // After 2 s, show what has been loaded so far.
    this.after(2000, show);
  }

  override didMount() {
    preload(this, pages.CategoryListPage);
  }

  private load(quiet = false) {
    return Promise.all([this.goods.reload({ quiet }), this.home.reload(), this.sale.reload()]);
  }

  private leadToCategories() {
    const { items, page, state } = this.goods;
    const hasGrown = page > 1 && (state === 'more' || state === 'noMore');
    if (!hasGrown || items.length < mostGoods || !this.isOnTop) return;
    pageStack.push(<pages.ZelvoCategoryPage />);
    this.refresh.callRefresh();
    ZelvoBaseApp.showAndDismiss('normal', '查看更多');
  }

  /**
   * Reloads the page after the current time slot of the flash sale has ended. If the shopper has scrolled down, or if
   * this is a retry (`again`), reloads only the flash sale.
   */
  private renewSale(again: boolean) {
    if (again || this.scroll.offset > 0) return this.sale.reload();
    return this.refresh.callRefresh();
  }

  private openCart() {
    if (ZelvoBaseApp.getToken()) pageStack.push(<pages.ZelvoShoppingCartPage />);
    else ZelvoBaseApp.showAndDismiss('normal', '请先登录');
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar titleString="澄岚线上商城" iconType="none" bottom={<MallHomeAppBarBottomBar />} />
        }
        body={this.isContentShown ? this.content() : <WaitingView />}
        floatingActionButton={
          <FloatingButton
            icon={R.assetsImagesOrluneFloatingCartIcon}
            label="购物车"
            onTap={() => this.openCart()}
          />
        }
      />
    );
  }

  private content() {
    return (
      <RowsView
        class="h-full"
        list={this.goods}
        isPublic
        controller={this.refresh}
        scroll={this.scroll}
        header={EasyRefreshView.head}
        footer={EasyRefreshView.foot}
        onRefresh={() => this.load(true)}
        columns={2}
        lineClass="mx-[15px] gap-1 bg-WhiteColor px-[5px] pb-1"
        row={(goods) => <OLMallHomeGoodsGridItem key={goods.goods_id} goods={goods} />}
        empty={<ZelvoNoDataView text="没有更多数据" />}
        failed={<FailedView text="加载失败" again={() => this.load()} />}
      >
        <div class="flex flex-col gap-2.5 px-[15px] py-[5px]">{this.blocks()}</div>
        <PinnedSortTabs sort={this.sort} onSort={() => this.goods.reload({ fromFirst: true })} />
      </RowsView>
    );
  }

  private blocks() {
    const { home, sale } = this;
    const { banner = [], browse_user = [], browse = '', promotions = [], adsense = [] } = home.value ?? {};
    return (
      <>
        {banner.length > 0 && <Banners banners={banner} onTap={openAdvertisement} />}
        {home.value && <OLMallHomeBrowseView avatars={browse_user} count={browse} />}
        {promotions.length > 0 && <OLMallHomePromotionView promotions={promotions} />}
        {sale.value && sale.value.goods.length > 0 && (
          <OLMallHomeSeckillView sale={sale.value} callRefresh={(again) => this.renewSale(again)} />
        )}
        {adsense.map(([ad], index) => !!ad?.goods_list?.length && <OLMallHomeADView key={index} ad={ad} />)}
      </>
    );
  }
}
