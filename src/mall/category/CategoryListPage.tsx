import { EasyRefreshView } from '@/common/EasyRefreshView';
import { RowsView } from '@/common/RowsView';
import { SortTabs } from '@/common/SortTabs';
import { SearchHistoryDBhelper } from '@/core/SearchHistoryDBhelper';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { FocusNode } from '@/toolkit/FocusNode';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { CategoryGoodsList } from './CategoryGoodsList';
import { CategoryGoodsRow } from './CategoryGoodsRow';
import { GoodsSearchHistoryView } from './GoodsSearchHistoryView';

const sortTabs = [{ title: '全部' }, { title: '销量' }, { title: '价格', hasArrows: true }];

/**
 * A page that lists the products in a category, with a search field. For category "0" (all products), the page first
 * shows the recent searches instead of the list.
 */
export const CategoryListPage = view(() => new CategoryListPageState());

class CategoryListPageState extends ViewState<{ id: string }> {
  private list!: CategoryGoodsList;
  private text = new TextController();
  private focus = new FocusNode();

  override initState() {
    this.list = new CategoryGoodsList(this.props.id);
    this.redrawWith(this.focus);
    if (!this.isSearchFirst) this.list.goods.reload();
  }

  private get isSearchFirst() {
    return this.props.id === '0' && !this.list.keyword;
  }

  private submit(keyWord: string) {
    if (!keyWord) return;
    this.search(keyWord);
    SearchHistoryDBhelper.save({ keyWord, date: Date.now() });
  }

  private search(keyword: string) {
    this.setState(() => this.list.search(keyword));
  }

  private searchAgain(keyword: string) {
    this.text.text = keyword;
    this.focus.blur();
    this.search(keyword);
  }

  build() {
    const isHistoryShown = this.isSearchFirst || this.focus.focused;
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar title={this.searchBar()} />}
        body={
          <>
            {/* The product list stays mounted behind the search history to keep the list's scroll position. */}
            <div class="flex h-full flex-col" inert={isHistoryShown}>
              {this.goods()}
            </div>
            {isHistoryShown && (
              <div class="absolute inset-0 bg-WhiteColor">
                <GoodsSearchHistoryView selecteKeyWord={(keyword) => this.searchAgain(keyword)} />
              </div>
            )}
          </>
        }
      />
    );
  }

  private searchBar() {
    return (
      <div class="w-screen max-w-full pr-4">
        <div class="flex h-9 items-center gap-2 rounded-full bg-CommonBGColor px-3">
          <AssetImage src={R.assetsImagesOrluneOLMallSearchIcon} class="size-4" />
          <TextField
            controller={this.text}
            focus={this.focus}
            autofocus={this.isSearchFirst}
            action="search"
            hint="搜索关键词"
            class="h-full text-sm text-TextBlackColor"
            onSubmit={(text) => this.submit(text)}
          />
        </div>
      </div>
    );
  }

  private goods() {
    const { goods, sort } = this.list;
    return (
      <>
        <SortTabs sort={sort} tabs={sortTabs} onSort={() => goods.reload({ fromFirst: true })} />
        <RowsView
          class="flex-1"
          list={goods}
          isPublic
          header={null}
          footer={EasyRefreshView.foot}
          row={(one) => <CategoryGoodsRow key={one.goods_id} goods={one} />}
          empty={<ZelvoNoDataView text="暂无数据" />}
        />
      </>
    );
  }
}
