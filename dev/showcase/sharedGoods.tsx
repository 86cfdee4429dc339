import '../launched';
import { ZelvoHomeBottomGoodsView } from '@/barter/member/ZelvoHomeBottomGoodsView';
import { ZelvoHomeViewManager } from '@/barter/member/ZelvoHomeViewManager';
import { ZelvoSuggestGoodsListManager } from '@/barter/member/ZelvoSuggestGoodsListManager';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { FlashSaleBar } from '@/common/FlashSaleBar';
import { GoodsLine } from '@/common/GoodsLine';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { OLMallHomeGoodsGridItem } from '@/common/OLMallHomeGoodsGridItem';
import { PinnedSortTabs, SortTabs } from '@/common/SortTabs';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { GoodsListRequest } from '@/mall/brand/GoodsListRequest';
import { ZelvoBrandStreetDetailGoodsCellView } from '@/mall/brand/ZelvoBrandStreetDetailGoodsCellView';
import type { GoodsListModel } from '@/models/GoodsListModel';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { pageStack } from '@/toolkit/pageStack';
import { RefreshList } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { Buttons } from '../Buttons';
import { Section, ShowcasePage } from '../ShowcasePage';

const tomorrow = Date.now() / 1000 + 86_400;
const labels = [['包邮', '七天无理由', '满减优惠', '新品上市'], ['包邮'], []];

const asTile = ({ goods_id, name, shop_price, market_price, sales_volume, img }: GoodsListModel) =>
  new OLGoodsModel({
    goods_id,
    goods_name: name,
    shop_price: shop_price.slice(1),
    market_price: market_price.slice(1),
    goods_thumb: img?.url,
    sales_volume,
    is_hot: sales_volume > 20_000 ? 1 : 0,
    is_new: Number(goods_id) % 3 ? 0 : 1,
    is_best: Number(goods_id) % 4 ? 0 : 1,
    goods_label: labels[Number(goods_id) % 3],
  });

/** A grid of products, and tabs that sort them. */
const SortedGrid = view(() => new SortedGridState());

class SortedGridState extends ViewState {
  private sort = new GoodsSort();
  private goods = mallList(
    () =>
      new GoodsListRequest({
        filter: { sort_by: ['', `price_${this.sort.direction}`, 'is_hot'][this.sort.index] },
      }),
    { id: ({ goods_id }) => goods_id, covers: 'firstPage' },
  );

  override initState() {
    this.goods.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="排序" />}
        body={
          <RefreshList
            class="h-full"
            list={this.goods}
            header={EasyRefreshView.head}
            footer={EasyRefreshView.foot}
            columns={2}
            lineClass="gap-1 px-5 pb-1"
            row={(goods) => <OLMallHomeGoodsGridItem key={goods.goods_id} goods={asTile(goods)} />}
          >
            <div class="h-40" />
            <PinnedSortTabs sort={this.sort} onSort={() => this.goods.reload({ fromFirst: true })} />
          </RefreshList>
        }
      />
    );
  }
}

const BrandGoods = view(() => new BrandGoodsState());

class BrandGoodsState extends ViewState {
  private goods = mallList(() => new GoodsListRequest({ filter: { brand_id: 21 } }));

  override initState() {
    this.goods.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="品牌" />}
        body={
          <RefreshList
            class="h-full"
            list={this.goods}
            columns={2}
            lineClass="gap-2.5 px-2.5 py-[5px]"
            row={(goods) => {
              if (Number(goods.goods_id) % 2) goods.goods_managemode = 'self';
              return <ZelvoBrandStreetDetailGoodsCellView key={goods.goods_id} goods={goods} />;
            }}
          />
        }
      />
    );
  }
}

const suggested = ZelvoSuggestGoodsListManager.shared;
const category = (id: string) => () => void suggested.getGoodsSuggestList(id);

const SuggestedGoods = () => (
  <ZelvoScaffold
    appBar={<ZelvoAppBar titleString="推荐" />}
    body={
      <ZelvoHomeBottomGoodsView>
        <Buttons actions={{ 全部: category(''), 手机数码: category('1'), 没有商品的: category('99') }} />
      </ZelvoHomeBottomGoodsView>
    }
  />
);

/** Product lists that several rooms show. */
export default view(() => new SharedGoodsState());

class SharedGoodsState extends ViewState {
  private home = new ZelvoHomeViewManager();
  private sort = new GoodsSort();

  override initState() {
    this.redrawWith(this.home.feed);
  }

  build() {
    return (
      <ShowcasePage title="商品列表">
        <Section title="商品">
          <Buttons
            actions={{
              网格: () => pageStack.push(<SortedGrid />),
              品牌: () => pageStack.push(<BrandGoods />),
              推荐: () => pageStack.push(<SuggestedGoods />),
            }}
          />
        </Section>
        <Section title="排序">
          <SortTabs
            sort={this.sort}
            tabs={[{ title: '全部' }, { title: '销量' }, { title: '价格', hasArrows: true }]}
            onSort={() => {}}
          />
        </Section>
        <Section title="订单商品">
          <div class="p-3">
            <GoodsLine name="护眼台灯 学习专用 三档调光" price="￥89.00" number="X2" />
          </div>
        </Section>
        <Section title="秒杀">
          <FlashSaleBar price="69.90" marketPrice="89.00" sold="已抢120件" end={tomorrow} onEnd={() => {}} />
        </Section>
        <Section title="首页数据">
          <Buttons actions={{ 加载: () => void this.home.feed.reload() }} />
          <p class="p-3" data-feed>
            {this.home.feed.value?.moduleList.join(' ')}
          </p>
        </Section>
      </ShowcasePage>
    );
  }
}
