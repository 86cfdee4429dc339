import { askForList, silently } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { GoodsCategoryModel } from './GoodsCategoryModel';
import { ZelvoCategoryLeftListView } from './ZelvoCategoryLeftListView';
import { ZelvoCategoryRightListView } from './ZelvoCategoryRightListView';

/**
 * Shows the mall's categories in three levels. Tapping a category on the third level opens the list of its products.
 */
export const ZelvoCategoryPage = view(() => new CategoryPageState());

class CategoryPageState extends ViewState {
  private selected = 0;
  private categories = new Loaded(() => askForList(GoodsCategoryModel, 'category', {}, silently));

  override initState() {
    this.categories.reload();
  }

  override didMount() {
    preload(this, pages.CategoryListPage);
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="全部分类" bottom={<SearchBar />} />}
        body={
          <LoadedView of={this.categories}>
            {(categories) =>
              categories.length > 0 && (
                <div class="flex h-full">
                  <ZelvoCategoryLeftListView
                    categories={categories}
                    selected={this.selected}
                    selecteCategory={(index) => this.setState(() => (this.selected = index))}
                  />
                  <ZelvoCategoryRightListView categories={categories[this.selected]?.cat_id} />
                </div>
              )
            }
          </LoadedView>
        }
      />
    );
  }
}

const SearchBar = () => (
  <div class="px-4 pb-2">
    <Tappable
      class="flex h-9 items-center justify-center gap-1.5 rounded-full bg-CommonBGColor text-sm text-TextHintColor"
      onTap={() => pageStack.push(<pages.CategoryListPage id="0" />)}
    >
      <AssetImage src={R.assetsImagesIconQorbixIconSearchNavigation} color="currentColor" class="size-4" />
      搜索商品
    </Tappable>
  </div>
);
