import type { ComponentChildren } from 'preact';
import { RowsView } from '@/common/RowsView';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import type { GoodsListModel } from '@/models/GoodsListModel';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { TabStrip } from '@/toolkit/TabStrip';
import { ZelvoBrandStreetDetailGoodsCellView } from './ZelvoBrandStreetDetailGoodsCellView';

interface BrandGoodsListProps {
  goods: PagedList<GoodsListModel>;
  /** Called on pull-to-refresh. By default, the products are reloaded. */
  onRefresh?: () => unknown;
  /** The header above the products, including the tabs for sorting them. */
  children: ComponentChildren;
}

/** The list of products on a brand page or a topic page. */
export function BrandGoodsList({ goods, onRefresh, children }: BrandGoodsListProps) {
  return (
    <RowsView
      class="h-full"
      list={goods}
      isPublic
      onRefresh={onRefresh}
      footer={listMoreFooter}
      columns={2}
      lineClass="gap-2.5 px-2.5 py-[5px]"
      row={(one) => <ZelvoBrandStreetDetailGoodsCellView key={one.goods_id} goods={one} />}
      empty={<ZelvoNoDataView text={S.no_goods} onTap={() => goods.reload()} />}
    >
      {children}
    </RowsView>
  );
}

interface BrandSortTabsProps {
  goods: PagedList<GoodsListModel>;
  sort: number;
  labels: string[];
  onSort: (sort: number) => void;
  class?: string;
}

/** The tabs for sorting the products. Tapping the selected tab reloads the products only if they failed to load. */
export const BrandSortTabs = ({ goods, sort, labels, onSort, class: place = '' }: BrandSortTabsProps) => (
  <TabStrip
    class={`min-h-[45px] bg-WhiteColor ${place}`}
    tabClass="px-1 text-center text-[15px] leading-tight text-TextBlackColor aria-selected:text-ThemeColor"
    markClass="h-[3px] w-full bg-ThemeColor"
    index={sort}
    labels={labels}
    onTap={(index) => (index !== sort || goods.hasFailedRows) && onSort(index)}
  />
);
