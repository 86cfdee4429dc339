import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { GoodsSort } from '@/common/GoodsSort';
import { mallList } from '@/common/mallList';
import { withLogin } from '@/common/withLogin';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { SortedGoods } from '@/mall/goods/SortedGoods';
import { OLGoodsModel } from '@/models/OLGoodsModel';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ViewState, view } from '@/toolkit/view';
import { GoodsShopRequest } from './GoodsShopRequest';
import { GoodsShopTitleView } from './GoodsShopTitleView';
import type { StoreGoods } from './StoreAndGoodsModel';
import { StoreFollow } from './StoreFollow';

const sorts = ['sort_order', 'shop_price', 'sales_volume'];

/** A store of the mall with its goods. */
export const MaterialGoodsShopPage = view(() => new MaterialGoodsShopPageState());

class MaterialGoodsShopPageState extends ViewState<{ id: string }> {
  private token = ZelvoBaseApp.getToken();
  private sort = new GoodsSort();
  private goods = mallList(() => this.request(), {
    id: (goods) => goods.goods_id ?? goods,
    failure: '请求失败',
    footerTells: true,
  });
  private follow = new StoreFollow(async () => (await this.request().getPage(1))?.about);

  override initState() {
    this.own(this.goods.listen(() => this.takeOver()));
    this.listen(StoreFollowEvent, (event) => this.setState(() => this.follow.hear(event)));
    this.listenWhenSeen(OLUserTokenRefreshEvent, () => this.userChanged());
    this.goods.reload();
  }

  private request() {
    const { index, direction } = this.sort;
    const order = index === 0 ? 'ASC' : direction.toUpperCase();
    return new GoodsShopRequest({ id: this.props.id ?? '', sort: sorts[index], order });
  }

  private takeOver() {
    const { about } = this.goods;
    if (about) this.follow.learn(about);
    this.setState();
  }

  private userChanged() {
    const token = ZelvoBaseApp.getToken();
    if (token === this.token) return;
    this.token = token;
    this.follow.doubt();
    this.goods.refresh();
  }

  private turnFollow = oneAtATime(async () => {
    const isDone = await ZelvoBaseApp.whileLoading(this.follow.turnTo(!this.isFollowed));
    if (!isDone) ZelvoBaseApp.showAndDismiss('normal', '关注失败');
    this.setState();
  });

  private get isFollowed() {
    return !!ZelvoBaseApp.getToken() && this.follow.isFollowed;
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
    const { about } = this.goods;
    const shopInfo = about?.store.detail?.sellershopinfo;
    return (
      <div>
        <ZelvoCacheNetImageView
          url={shopInfo?.street_thumb}
          aspectRatio={25 / 9}
          class="aspect-[25/9] w-full"
        />
        <div class="relative -mt-9 min-h-[94px] px-[15px] pb-2.5">
          {about && (
            <GoodsShopTitleView
              shopInfo={shopInfo}
              isFollowed={this.isFollowed}
              onFollow={() => withLogin(() => void (shopInfo && this.turnFollow()))}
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
