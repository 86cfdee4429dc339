import { type Asking, askForList, silently } from '@/common/ask';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ViewState, view } from '@/toolkit/view';
import { BarterGoodsShopClassRequest } from '../api/BarterGoodsShopClassRequest';
import { LogoAppBar } from '../common/LogoAppBar';
import { requestFailed } from '../common/requestFailed';
import { BarterGoodsCategoryModel } from '../models/barterCategories';
import { CategoryPanel, type ExchangeFilter, ExchangeHeader } from './ExchangeHeader';
import { offeredGoods } from './offeredGoods';
import { SearchButton } from './SearchButton';

/** The list of goods that other users offer for exchange. It can be filtered and sorted. */
export const PhysicalExchangePage = view(() => new PhysicalExchangePageState());

class PhysicalExchangePageState extends ViewState<{ type: number }> {
  private filter: ExchangeFilter = {};
  private categories: BarterGoodsCategoryModel[] = [];
  private isPanelOpen = false;
  private goods = mallList(
    () => new BarterGoodsShopClassRequest({ ...this.filter, goods_type: this.props.type }),
    { ...requestFailed, id: (goods) => goods.goods_id ?? goods },
  );

  override initState() {
    this.route.backGuard = () => {
      const wasOpen = this.isPanelOpen;
      this.openPanel(false);
      return wasOpen;
    };
    this.loadCategory(silently);
    this.goods.reload();
  }

  private async loadCategory(options: Asking) {
    const data = { token: ZelvoBaseApp.getToken(), tpye: 0 };
    const categories = await askForList(BarterGoodsCategoryModel, 'barter/goods/category', data, options);
    if (categories) this.setState(() => (this.categories = categories));
  }

  private openPanel(isOpen: boolean) {
    this.setState(() => (this.isPanelOpen = isOpen));
    if (isOpen && !this.categories.length) this.loadCategory(requestFailed);
  }

  private choose(change: ExchangeFilter) {
    this.setState(() => Object.assign(this.filter, change));
    this.goods.reload({ fromFirst: true, otherKind: 'cat_id' in change });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<LogoAppBar actions={<SearchButton />} />}
        body={
          <div class="flex h-full flex-col">
            <ExchangeHeader
              isPanelOpen={this.isPanelOpen}
              filter={this.filter}
              onPanelTap={() => this.openPanel(!this.isPanelOpen)}
              onChange={(change) => this.choose(change)}
            />
            <div class="relative min-h-0 flex-1">
              {this.rows()}
              {this.isPanelOpen && (
                <CategoryPanel
                  categories={this.categories}
                  onChoose={(cat_id) => {
                    this.openPanel(false);
                    this.choose({ cat_id });
                  }}
                  onClose={() => this.openPanel(false)}
                />
              )}
            </div>
          </div>
        }
      />
    );
  }

  private rows() {
    return (
      <RowsView
        class="h-full"
        list={this.goods}
        isPublic
        header={EasyRefreshView.head}
        row={(goods, index) => offeredGoods(goods, index + 1)}
      />
    );
  }
}
