import '../launched';
import { askForList } from '@/common/ask';
import { StoreCard } from '@/locallife/common/StoreCard';
import { BusinessShopListModel } from '@/locallife/models/BusinessShopListModel';
import { wholeList } from '@/toolkit/PagedList';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';

/** The cards of nearby stores, with all, some or no labels. */
export default view(() => new StoreCardsState());

class StoreCardsState extends ViewState {
  private stores = wholeList(() =>
    askForList(BusinessShopListModel, 'business/shop/list', { bid: 0, page: 1 }),
  );

  override initState() {
    this.redrawWith(this.stores);
    this.stores.reload();
  }

  build() {
    return (
      <ShowcasePage title="附近商家">
        <div class="p-[15px]">
          {this.stores.items.map((store, index) => (
            <StoreCard
              key={store.user_id}
              store={store}
              tags={(['all', 'discount', 'none'] as const)[index % 3]}
            />
          ))}
        </div>
      </ShowcasePage>
    );
  }
}
