import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { toggleFollow } from '@/common/toggleFollow';
import { StoreFollowEvent } from '@/core/events/StoreFollowEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { type FolllowStoreModel, FollowStoreRequest } from './FollowStoreRequest';

/** The list of stores that the shopper follows. It contains both nearby stores and stores in the mall. */
export const FollowStoreListPage = view(() => new FollowStoreListPageState());

class FollowStoreListPageState extends ViewState {
  private stores = mallList(() => new FollowStoreRequest(), { id: (store) => store.store_id });

  override initState() {
    this.stores.reload();
    follow(this, StoreFollowEvent, this.stores);
  }

  private openStore({ store_id, seller_type }: FolllowStoreModel) {
    pageStack.push(
      seller_type === 0 ? (
        <pages.StoreDetailPage bid={store_id} />
      ) : (
        <pages.MaterialGoodsShopPage id={String(store_id)} />
      ),
    );
  }

  private unfollow({ store_id = 0 }: FolllowStoreModel) {
    const { stores } = this;
    toggleFollow(store_id, stores, () => stores.items.some((store) => store.store_id === store_id));
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="关注店铺" elevation={1} />}
        body={
          <RowsView
            class="h-full"
            list={this.stores}
            footer={null}
            row={(store) => this.renderRow(store)}
            empty={<ZelvoNoDataView text="暂未关注店铺" />}
          />
        }
      />
    );
  }

  private renderRow(store: FolllowStoreModel) {
    return (
      <Tappable
        key={store.store_id}
        data-store
        class="mx-[15px] my-2.5 flex items-center gap-2.5 rounded-[5px] bg-WhiteColor p-2.5"
        onTap={() => this.openStore(store)}
      >
        <ZelvoCacheNetImageView url={store.logo_thumb} class="size-[50px] shrink-0 rounded-[5px]" />
        <div class="min-w-0 grow">
          <div class="truncate text-sm font-bold text-TextBlackColor">{store.store_name}</div>
          <div class="mt-[3px] text-xs">
            已有<span class="text-TextRedColor">{store.collectnum ?? 0}</span>人关注
          </div>
        </div>
        <Tappable
          class="shrink-0 rounded-full border border-current px-2.5 py-1 text-sm text-TextColor"
          onTap={() => this.unfollow(store)}
        >
          取消关注
        </Tappable>
      </Tappable>
    );
  }
}
