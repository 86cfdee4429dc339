import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { Notifier } from '@/toolkit/Notifier';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { BusinessShopGoodsModel } from '../models/BusinessShopGoodsModel';

interface StoreGoodsRowProps {
  goods: BusinessShopGoodsModel;
  /** True while the list isn't scrolling. */
  atRest: Notifier<boolean>;
  onTap: () => void;
}

/** A voucher in the list on its store's page. */
export const StoreGoodsRow = ({ goods, atRest, onTap }: StoreGoodsRowProps) => (
  <Tappable class="flex gap-2.5 px-[15px] py-2" onTap={onTap}>
    <Thumbnail url={goods.goods_thumb} atRest={atRest} />
    <div class="flex min-w-0 grow flex-col justify-between gap-1">
      <ZelvoText textColorType="title" fontSize={14} isBold maxLines={2}>
        {goods.goods_name}
      </ZelvoText>
      <div class="flex items-baseline justify-between gap-2">
        <div class="flex min-w-0 flex-wrap items-baseline gap-x-1.5">
          <div class="text-xs text-voucher">
            ￥<span class="text-xl leading-6 font-bold">{goods.shop_price}</span>
          </div>
          <div class="text-[11px] text-TextHintColor line-through">￥{goods.market_price}</div>
        </div>
        <div class="shrink-0 text-[11px] text-TextHintColor">月售{goods.sales_volume ?? 0}</div>
      </div>
    </div>
  </Tappable>
);

/** A picture that is loaded only while the list isn't scrolling. */
const Thumbnail = view(() => new ThumbnailState());

class ThumbnailState extends ViewState<{ url?: string; atRest: Notifier<boolean> }> {
  private isDue = false;

  override initState() {
    const { atRest } = this.props;
    this.isDue = atRest.value;
    if (!this.isDue) this.own(atRest.listen(() => this.fetch()));
  }

  private fetch() {
    this.setState(() => (this.isDue = true));
  }

  build() {
    const box = 'size-[90px] shrink-0 rounded-[5px] border border-hairline';
    if (this.isDue) return <ZelvoCacheNetImageView url={this.props.url} class={box} />;
    return <div class={`flex items-center justify-center text-xs text-TextHintColor ${box}`}>加载中</div>;
  }
}
