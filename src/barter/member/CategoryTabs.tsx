import type { CategoryModel } from '@/barter/models/CategoryModel';
import { TabStrip } from '@/toolkit/TabStrip';

interface CategoryTabsProps {
  categories: CategoryModel[];
  index: number;
  /** Called whenever a tab is tapped, even if it is already selected. */
  onTap: (index: number) => void;
}

/** Tabs that select the category of the products below them. */
export const CategoryTabs = ({ categories, index, onTap }: CategoryTabsProps) => (
  <TabStrip
    scrollable
    index={index}
    class="min-h-[63px] bg-WhiteColor"
    tabClass="group items-center"
    labels={categories.map(({ name }) => <SwitchTabItem key={name} name={name} />)}
    onTap={onTap}
  />
);

const SwitchTabItem = ({ name }: { name: string }) => (
  <div class="flex items-center">
    <div class="flex min-w-[76px] flex-col items-center gap-1 px-2.5">
      {/* The name without its first two characters serves as a short title above the whole name. */}
      <div class="min-h-[1lh] text-[13px] text-TextBlackColor group-aria-selected:text-barter">
        {[...name].slice(2).join('')}
      </div>
      <div class="rounded-[8.5px] px-2 text-[11px] text-TextHintColor group-aria-selected:bg-[#f44336] group-aria-selected:text-white">
        {name}
      </div>
    </div>
    <div class="h-[31px] border-r border-hairline" />
  </div>
);
