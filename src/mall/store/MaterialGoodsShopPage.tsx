import { tellFailure } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { toggleFollow } from '@/common/toggleFollow';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { SortedGoods } from '@/mall/goods/SortedGoods';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { Loaded } from '@/toolkit/Loaded';
import { ViewState, view } from '@/toolkit/view';
import { GoodsShopRequest } from './GoodsShopRequest';
import { GoodsShopTitleView } from './GoodsShopTitleView';
import type { StoreGoods } from './StoreAndGoodsModel';

const sorts = ['sort_order', 'shop_price', 'sales_volume'];

/** Shows a store in the mall and its products. */
export const MaterialGoodsShopPage = view(() => new MaterialGoodsShopPageState());

class MaterialGoodsShopPageState extends ViewState<{ id: string }> {
  private sort = new GoodsSort();
  private goods = mallList(() => this.request(), {
    id: (goods) => goods.goods_id ?? goods,
    failure: '请求失败',
    footerTells: true,
  });
  /**
   * The store's data, reloaded after the shopper has followed the store or signed in. Until then, the page uses the
   * data that was loaded with the products.
   */
  private store = new Loaded(async () => {
    const request = this.request();
    const answer = await ZelvoBaseApp.whileLoading(request.getPage(1), { page: this.route });
    if (!answer) tellFailure(request, { failure: '请求失败' });
    return answer?.about;
  });

  override initState() {
    this.redrawWith(this.goods, this.store);
    follow(this, StoreFollowEvent, this.store, ({ storeId }) => storeId === this.about?.detail?.user_id);
    follow(this, OLUserTokenRefreshEvent, this.store);
    this.goods.reload();
  }

  private request() {
    const { index, direction } = this.sort;
    const order = index === 0 ? 'ASC' : direction.toUpperCase();
    return new GoodsShopRequest({ id: this.props.id ?? '', sort: sorts[index], order });
  }

  private get about() {
    return this.store.value ?? this.goods.about;
  }

  private get isFollowed() {
    return !!ZelvoBaseApp.getToken() && this.about?.collect?.ect === 1;
  }

  private toggleFollow() {
    const id = this.about?.detail?.user_id;
    if (id !== undefined) toggleFollow(id, this.store, () => this.isFollowed);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="店铺" />}
        body={
          <SortedGoods goods={this.goods} sort={this.sort} tile={asTile}>
            {this.head()}
          </SortedGoods>
        }
      />
    );
  }

  private head() {
    const { about } = this;
    const shopInfo = about?.detail?.sellershopinfo;
    return (
      <div>
        <ZelvoCacheNetImageView
          url={shopInfo?.street_thumb}
          aspectRatio={25 / 9}
          class="aspect-[25/9] w-full"
        />
        <div class="relative -mt-9 min-h-[104px] px-[15px] pb-2.5">
          {about && (
            <GoodsShopTitleView
              shopInfo={shopInfo}
              isFollowed={this.isFollowed}
              onFollow={() => withLogin(() => this.toggleFollow())}
            />
          )}
        </div>
      </div>
    );
  }
}

const asTile = ({ yuan_shop, yuan_market, ...goods }: StoreGoods) =>
  new OLGoodsModel({
    goods_id: goods.goods_id,
    goods_name: goods.goods_name,
    shop_price: yuan_shop,
    market_price: yuan_market,
    goods_thumb: goods.goods_thumb,
    sales_volume: goods.sales_volume,
    is_best: goods.is_best,
    is_hot: goods.is_hot,
    is_new: goods.is_new,
  });
