import type { ComponentChildren } from 'preact';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import type { GoodsSort } from '@/common/GoodsSort';
import { OLMallHomeGoodsGridItem } from '@/common/OLMallHomeGoodsGridItem';
import { RowsView } from '@/common/RowsView';
import { PinnedSortTabs } from '@/common/SortTabs';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import type { Id } from '@/models/json';
import type { OLGoodsModel } from '@/models/OLGoodsModel';
import type { PagedList } from '@/toolkit/PagedList';

interface SortedGoodsProps<Goods> {
  goods: PagedList<Goods>;
  sort: GoodsSort;
  /** Converts a product to the record that its tile shows. */
  tile: (goods: Goods) => OLGoodsModel;
  /** The header above the tabs. The header scrolls away, but the tabs stay visible. */
  children: ComponentChildren;
}

/** A list of the products in a store or promotion, with tabs for sorting them. */
export const SortedGoods = <Goods extends { goods_id?: Id }>({
  goods,
  sort,
  tile,
  children,
}: SortedGoodsProps<Goods>) => (
  <RowsView
    class="h-full"
    list={goods}
    isPublic
    header={null}
    footer={EasyRefreshView.foot}
    columns={2}
    lineClass="gap-2.5 px-5 pb-2.5"
    row={(one) => <OLMallHomeGoodsGridItem key={one.goods_id} goods={tile(one)} />}
    empty={<ZelvoNoDataView text="暂无商品" />}
  >
    {children}
    <PinnedSortTabs sort={sort} onSort={() => goods.reload({ fromFirst: true })} />
  </RowsView>
);
