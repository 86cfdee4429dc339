import { LazyRows } from '@/toolkit/LazyRows';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { GoodsCategoryModel } from './GoodsCategoryModel';

interface LeftListProps {
  categories: GoodsCategoryModel[];
  selected: number;
  selecteCategory: (index: number) => void;
}

/** The list of top-level categories. */
export const ZelvoCategoryLeftListView = ({ categories, selected, selecteCategory }: LeftListProps) => (
  <div role="tablist" aria-orientation="vertical" class="flex min-h-0 min-w-0 flex-1 bg-CommonBGColor">
    <ScrollView pull={false} class="w-full">
      <LazyRows
        count={categories.length}
        row={(index) => (
          <Tappable
            role="tab"
            aria-selected={index === selected}
            class="relative flex min-h-[50px] items-center justify-center px-1.5 py-3 text-center text-sm text-TextColor aria-selected:bg-WhiteColor aria-selected:font-bold aria-selected:text-ThemeColor"
            onTap={() => index === selected || selecteCategory(index)}
          >
            {index === selected && <div class="absolute inset-y-0 left-0 w-[3px] bg-ThemeColor" />}
            <span class="min-w-0">{categories[index]!.name}</span>
          </Tappable>
        )}
      />
    </ScrollView>
  </div>
);
