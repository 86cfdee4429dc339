import { askForList } from '@/common/ask';
import { RowsView } from '@/common/RowsView';
import { lastLocation } from '@/core/shopperLocation';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { EmptyView } from '@/locallife/common/EmptyView';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { FocusNode } from '@/toolkit/FocusNode';
import { wholeList } from '@/toolkit/PagedList';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { StoreCard } from '../common/StoreCard';
import { BusinessShopListModel } from '../models/BusinessShopListModel';

/** The page for finding stores in a district (`bid`), or everywhere if `bid` is 0. */
export const SearchPage = view(() => new SearchPageState());

class SearchPageState extends ViewState<{ bid: Id }> {
  private typed = new TextController();
  private focus = new FocusNode();
  /** The keywords of the last search. The text in the search field is in `typed`. */
  private keywords = '';
  private stores = wholeList(() => {
    const { longitude: lng = 0, latitude: lat = 0 } = lastLocation() ?? {};
    const { keywords } = this;
    return askForList(
      BusinessShopListModel,
      'business/shop/list',
      { lng, lat, keywords, bid: this.props.bid },
      { failure: null },
    );
  });

  private search() {
    this.focus.blur();
    this.keywords = this.typed.text;
    this.stores.reload({ clear: true });
    this.setState();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="搜索" />}
        body={
          <RowsView
            class="h-full"
            list={this.stores}
            isPublic
            header={null}
            footer={null}
            row={(store) => (
              <div key={store.user_id} class="px-2.5">
                <StoreCard store={store} tags="discount" opensStoreOnly />
              </div>
            )}
            empty={<EmptyView title={this.keywords && '没有搜索到您想要的'} />}
          >
            {this.searchBox()}
            {this.stores.state === 'idle' && <EmptyView title="" />}
          </RowsView>
        }
      />
    );
  }

  private searchBox() {
    return (
      <div class="m-2.5 flex items-center rounded-full bg-WhiteColor pl-4">
        <TextField
          class="h-10 text-sm text-TextBlackColor"
          controller={this.typed}
          focus={this.focus}
          hint="请输入搜索关键字"
          action="search"
          autofocus
          onSubmit={() => this.search()}
        />
        <Tappable class="shrink-0 px-4 py-3" aria-label="搜索" onTap={() => this.search()}>
          <AssetImage src={R.assetsImagesOrluneLifeZoneSearch} class="size-4" />
        </Tappable>
      </div>
    );
  }
}
