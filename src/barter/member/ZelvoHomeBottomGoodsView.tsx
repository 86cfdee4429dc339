import type { ComponentChildren } from 'preact';
import { RowsView } from '@/common/RowsView';
import { ZelvoSuggestGoodsListCellView } from '@/common/ZelvoHomeSuggestGoodsView';
import { ZelvoSuggestGoodsListManager } from './ZelvoSuggestGoodsListManager';

/** A scrolling view that shows the mall's suggested products below its children. */
export const ZelvoHomeBottomGoodsView = ({ children }: { children?: ComponentChildren }) => (
  <RowsView
    class="h-full"
    list={ZelvoSuggestGoodsListManager.shared.goods}
    isPublic
    header={null}
    columns={2}
    lineClass="gap-2.5 px-2.5 py-[5px]"
    empty={<div class="h-[70vh]" />}
    row={({ goods_id, goods_name, name, shop_price, market_price, img }) => (
      <ZelvoSuggestGoodsListCellView
        key={goods_id}
        goods={{
          goods_id,
          goods_name: goods_name || name,
          goods_thumb: img?.url,
          shop_price_formated: shop_price,
          market_price_formated: market_price,
        }}
      />
    )}
  >
    {children}
  </RowsView>
);
