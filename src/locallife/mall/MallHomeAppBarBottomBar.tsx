import { R } from '@/kit/R';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

/** The buttons for categories and search, below the title of the mall tab. */
export const MallHomeAppBarBottomBar = () => (
  <div class="flex h-12 items-center pr-[15px]">
    <Tappable class="p-3" aria-label="商品分类" onTap={() => pageStack.push(<pages.ZelvoCategoryPage />)}>
      <AssetImage src={R.assetsImagesOrluneOLMallCategoryIcon} class="size-[25px]" />
    </Tappable>
    <Tappable
      class="relative flex h-9 grow items-center justify-center rounded-full bg-CommonBGColor text-sm text-TextHintColor"
      onTap={() => pageStack.push(<pages.CategoryListPage id="0" />)}
    >
      搜索商品
      <AssetImage
        src={R.assetsImagesIconQorbixIconSearchNavigation}
        color="currentColor"
        class="absolute right-3 size-5"
      />
    </Tappable>
  </div>
);
