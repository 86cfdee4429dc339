import { askFor, silently } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { withLogin } from '@/common/withLogin';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { lastLocation } from '@/core/shopperLocation';
import { FailedView } from '@/kit/FailedView';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { CommentItem } from '@/locallife/common/CommentItem';
import { EmptyView } from '@/locallife/common/EmptyView';
import type { Id } from '@/models/json';
import { pages } from '@/pages';
import { Loaded } from '@/toolkit/Loaded';
import { Notifier } from '@/toolkit/Notifier';
import type { PagedList } from '@/toolkit/PagedList';
import { ParallaxHead } from '@/toolkit/ParallaxHead';
import { Pinned } from '@/toolkit/Pinned';
import { pageStack } from '@/toolkit/pageStack';
import { RefreshController } from '@/toolkit/RefreshController';
import type { RefreshListProps } from '@/toolkit/RefreshList';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { BusinessShopGoodsRequest, StoreFictitiousCommentRequest } from '../api/storeRequests';
import { BusinessShopDetailModel } from '../models/BusinessShopDetailModel';
import { StoreGoodsRow } from './StoreGoodsRow';
import { StoreHead } from './StoreHead';

/** The page of a nearby store, with its details, vouchers and reviews. */
export const StoreDetailPage = view(() => new StoreDetailPageState());

class StoreDetailPageState extends ViewState<{ bid?: Id }> {
  private tab = 0;
  private rows = new RefreshController();
  /** True while the list isn't scrolling. */
  private atRest = new Notifier(true);
  private store = new Loaded(() => {
    const { latitude: lat = 0, longitude: lng = 0 } = lastLocation() ?? {};
    const { bid } = this.props;
    return askFor(BusinessShopDetailModel, 'business/shop/detail', { bid, lat, lng }, silently);
  });
  private goods = mallList(() => new BusinessShopGoodsRequest({ bid: this.props.bid }), {
    id: ({ goods_id }) => goods_id,
    failure: null,
  });
  private comments = mallList(() => new StoreFictitiousCommentRequest({ bid: this.props.bid }), {
    id: ({ comment_id }) => comment_id,
    failure: null,
  });

  override initState() {
    this.redrawWith(this.store);
    // After a sign-in, reload the store, because its details show whether the user follows it.
    follow(this, OLUserTokenRefreshEvent, this.store);
    this.load();
  }

  private load() {
    this.store.reload();
    this.goods.reload();
    this.comments.reload({ quiet: true });
  }

  private choose(tab: number) {
    this.setState(() => (this.tab = tab));
    // If the tab's list hasn't loaded yet, request it again, this time with the loading layer: the shopper is now
    // waiting for it.
    const list = [this.goods, this.comments][tab]!;
    if (!list.page) list.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="店铺" />}
        body={
          this.tab === 0
            ? this.list(this.goods, '暂无商品', (goods) => (
                <StoreGoodsRow
                  key={goods.goods_id}
                  goods={goods}
                  atRest={this.atRest}
                  onTap={() =>
                    withLogin(
                      () => pageStack.push(<pages.GoodsDetailPage goodsId={goods.goods_id} />),
                      'slide',
                    )
                  }
                />
              ))
            : this.list(this.comments, '暂无点评', (comment) => (
                <CommentItem key={comment.comment_id} comment={comment} />
              ))
        }
      />
    );
  }

  private list<T>(list: PagedList<T>, empty: string, row: RefreshListProps<T>['row']) {
    const { store } = this;
    const isLost = store.state === 'failed' && !store.value;
    return (
      <RowsView
        class="h-full"
        list={list}
        isPublic
        controller={this.rows}
        header={null}
        row={row}
        empty={<EmptyView title={empty} />}
        failed={!isLost && <FailedView again={() => list.reload()} />}
        onNotice={({ kind }) => {
          this.atRest.value = kind === 'end';
        }}
      >
        <ParallaxHead class="pb-3">
          {isLost ? <FailedView again={() => this.load()} /> : <StoreHead store={store} />}
        </ParallaxHead>
        <Pinned class="bg-WhiteColor px-2.5">
          <TabStrip
            scrollable
            index={this.tab}
            class="h-12"
            tabClass="px-4 text-[15px] aria-selected:font-bold aria-selected:text-action"
            markClass={RoundUnderlineTabIndicator}
            labels={['商品', '点评']}
            onTap={(index) => this.choose(index)}
          />
        </Pinned>
      </RowsView>
    );
  }
}
