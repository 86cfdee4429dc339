import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';
import { Pinned } from '@/toolkit/Pinned';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import type { GoodsSort } from './GoodsSort';

interface SortTabsProps {
  sort: GoodsSort;
  /** Reloads the list. Called after every tap on a tab. */
  onSort: () => void;
  /** The tabs to show. Tabs with arrows can sort in both directions. */
  tabs?: { title: string; hasArrows?: boolean }[];
}

const usualTabs = [{ title: '全部' }, { title: '价格', hasArrows: true }, { title: '销量', hasArrows: true }];

/** Tabs for choosing the sort order of a product list. */
export const SortTabs = view(() => new SortTabsState());

class SortTabsState extends ViewState<SortTabsProps> {
  private choose(index: number) {
    this.setState(() => this.props.sort.choose(index));
    this.props.onSort();
  }

  build() {
    const { sort, tabs = usualTabs } = this.props;
    return (
      <TabStrip
        class="h-12"
        tabClass="text-[13px] text-TextHintColor aria-selected:text-[#1678ff]"
        index={sort.index}
        labels={tabs.map(({ title, hasArrows }, index) =>
          hasArrows ? (
            <OLMallGoodsSortItem title={title} selected={index === sort.index} ascending={sort.ascending} />
          ) : (
            title
          ),
        )}
        onTap={(index) => this.choose(index)}
      />
    );
  }
}

interface OLMallGoodsSortItemProps {
  title: string;
  selected: boolean;
  ascending: boolean;
}

const OLMallGoodsSortItem = ({ title, selected, ascending }: OLMallGoodsSortItemProps) => (
  <div class="flex items-center gap-1">
    {title}
    <div class="flex flex-col">
      <Arrow src={R.assetsImagesOrluneOLMallSortUp} isLit={selected && ascending} />
      <Arrow src={R.assetsImagesOrluneOLMallSortDown} isLit={selected && !ascending} />
    </div>
  </div>
);

const Arrow = ({ src, isLit }: { src: string; isLit: boolean }) => (
  <AssetImage src={src} color={isLit ? 'currentColor' : '#9a9a9a'} class="size-2" />
);

/** `SortTabs` on a card that stays at the top of the screen when the list is scrolled. */
export const PinnedSortTabs = (props: SortTabsProps) => (
  <Pinned class="bg-CommonBGColor px-[15px] pt-px">
    <div class="rounded-t-[5px] bg-WhiteColor">
      <SortTabs {...props} />
    </div>
  </Pinned>
);
