import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { LazyRows } from '@/toolkit/LazyRows';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { GoodsCategoryModel } from './GoodsCategoryModel';

/** The second-level categories, each with its subcategories. */
export const ZelvoCategoryRightListView = ({ categories = [] }: { categories?: GoodsCategoryModel[] }) => (
  <ScrollView pull={false} class="flex-3">
    <LazyRows
      count={categories.length}
      row={(index) => <ZelvoCategoryLevel3ItemView category={categories[index]!} />}
    />
    <div class="h-safe-bottom" />
  </ScrollView>
);

const ZelvoCategoryLevel3ItemView = ({ category }: { category: GoodsCategoryModel }) => (
  <div class="px-3 pt-3.5">
    <ZelvoText textColorType="title" fontSize={14} isBold>
      {category.name}
    </ZelvoText>
    <div class="mt-2 grid grid-cols-3 gap-2">
      {category.cat_id?.map(({ id = 0, name, cat_img }, index) => (
        <Tappable
          key={index}
          class="flex aspect-square min-w-0 flex-col"
          onTap={() => pageStack.push(<pages.CategoryListPage id={String(id)} />)}
        >
          <ZelvoCacheNetImageView url={cat_img} class="min-h-0 w-full flex-1 rounded-md" />
          <ZelvoText class="shrink-0 pt-1 text-center" textColorType="title" fontSize={12} maxLines={1}>
            {name}
          </ZelvoText>
        </Tappable>
      ))}
    </div>
  </div>
);
