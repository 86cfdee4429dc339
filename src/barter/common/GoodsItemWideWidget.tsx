import { OLGoodsDetailRequest } from '@/api/OLGoodsDetailRequest';
import { asSeen } from '@/common/changes/asSeen';
import { change } from '@/common/changes/change';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { PagedList } from '@/toolkit/PagedList';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { BarterMyCollectionModel } from '../models/BarterMyCollectionModel';
import { Medal } from './Medal';

interface GoodsItemWideWidgetProps {
  /** The product's position in a ranking. The first three products get a medal. */
  sortingSubscript?: number;
  goodsId?: string;
  goodsName?: string;
  goodsIcon?: string;
  shieldPrice?: string;
  /** The list of the shopper's favourites, if the row is part of that list. */
  collection?: PagedList<BarterMyCollectionModel>;
}

/**
 * A list row for a product. The bin icon removes the product from the shopper's favourites. The icon works only in the
 * list of favourites, because other lists don't pass a `goodsId`.
 */
export const GoodsItemWideWidget = view(() => new GoodsItemWideWidgetState());

class GoodsItemWideWidgetState extends ViewState<GoodsItemWideWidgetProps> {
  private toggle() {
    const { goodsId, collection } = this.props;
    const isCollected = () => !!collection?.items.some((one) => one.goods_id === goodsId);
    change(new OLGoodsCollectionDelete(goodsId), new OLGoodsDetailRequest().collectionGoods(goodsId), {
      // The request toggles the favourite: if the product has already been removed on another page, the request would
      // add it again. So check first that the product is still in the list.
      stillValid: collection && asSeen(collection, isCollected),
      letsTaps: true,
    });
  }

  build() {
    const { sortingSubscript, goodsName, goodsIcon, shieldPrice } = this.props;
    return (
      <div data-goods class="flex h-[110px] items-center bg-WhiteColor pr-2.5 pl-5">
        <div class="relative">
          <ZelvoCacheNetImageView url={goodsIcon} class="size-[90px]" />
          <Medal rank={sortingSubscript} class="top-0 left-0" />
        </div>
        <div class="ml-[15px] flex h-[90px] min-w-0 flex-1 flex-col justify-between py-1">
          <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
            {goodsName}
          </ZelvoText>
          <ZelvoText class="text-ValueOrangeColor">￥{shieldPrice || '0.00'}</ZelvoText>
        </div>
        <Tappable class="p-2.5 text-TextHintColor" aria-label="取消收藏" onTap={() => this.toggle()}>
          <svg viewBox="0 0 24 24" class="size-[26px] fill-none stroke-current" stroke-linecap="round">
            <path d="M4.5 6h15M9 6V3.5h6V6M6.5 6l1 14.5h9l1-14.5M10 11l4 5M14 11l-4 5" stroke-width="1.6" />
          </svg>
        </Tappable>
      </div>
    );
  }
}
