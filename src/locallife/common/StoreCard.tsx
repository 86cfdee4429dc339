import { discount, salesTags } from '@/common/goodsTags';
import { UsualPrice } from '@/common/UsualPrice';
import { R } from '@/kit/R';
import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { BusinessShopListModel, StoreGoods } from '@/locallife/models/BusinessShopListModel';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

interface StoreCardProps {
  store: BusinessShopListModel;
  /** Which labels appear on the store and its vouchers. With 'all', the vouchers' pictures are also taller. */
  tags?: 'all' | 'discount' | 'none';
  /** Whether a tap on a voucher opens the store instead of the voucher. */
  opensStoreOnly?: boolean;
}

/** A card with a nearby store and its vouchers. */
export function StoreCard({ store, tags = 'all', opensStoreOnly }: StoreCardProps) {
  const { goods = [], discount_price, is_discount } = store;
  const tenths = Number(discount_price || Number.NaN);
  return (
    <Tappable
      data-store
      class="mb-2.5 rounded-[14px] bg-WhiteColor p-2.5"
      onTap={() => pageStack.push(<pages.StoreDetailPage bid={store.user_id} />)}
    >
      <div class="flex items-center gap-2.5">
        <ZelvoCacheNetImageView
          url={store.logo_thumb}
          class="size-11 rounded-[14px] border border-hairline"
        />
        <div class="min-w-0 grow">
          <div class="flex items-center gap-1.5">
            <ZelvoText textColorType="title" fontSize={14} isBold maxLines={1}>
              {store.rz_shopName}
            </ZelvoText>
            {tags !== 'none' && is_discount === 1 && tenths < 10 && (
              <div class="shrink-0 rounded-[3px] bg-[#e8402c] px-1 text-[10px] leading-4 text-white">
                进店消费{discount_price}折
              </div>
            )}
          </div>
          <ZelvoText textColorType="description" fontSize={11} maxLines={1}>
            {store.browse ?? 0}人来过 丨 {store.fabulous ?? 0}点赞 丨 {store.comment ?? 0}点评
          </ZelvoText>
        </div>
        {store.distance && (
          <div class="flex shrink-0 items-center gap-[3px] self-end">
            <AssetImage src={R.assetsImagesOrluneLifeZoneSmallLocation} class="h-[9px] w-[7px]" />
            <ZelvoText textColorType="description" fontSize={11}>
              {store.distance}
            </ZelvoText>
          </div>
        )}
      </div>
      {goods.length > 0 && (
        <div class="mt-2.5 grid grid-cols-3 gap-x-2 gap-y-2.5">
          {goods.map((one) => (
            <Voucher key={one.goods_id} goods={one} tags={tags} isInert={opensStoreOnly} />
          ))}
        </div>
      )}
    </Tappable>
  );
}

interface VoucherProps {
  goods: StoreGoods;
  tags: StoreCardProps['tags'];
  isInert?: boolean;
}

function Voucher({ goods, tags, isInert }: VoucherProps) {
  const { shop_price = '0.00', market_price = '0.00' } = goods;
  const open = () => pageStack.push(<pages.GoodsDetailPage goodsId={goods.goods_id} />);
  return (
    <Tappable class="flex min-w-0 flex-col gap-[3px]" onTap={isInert ? undefined : open}>
      <ZelvoCacheNetImageView
        url={goods.goods_thumb}
        class={`w-full rounded-[5px] ${tags === 'all' ? 'aspect-square' : 'aspect-[103/70]'}`}
      />
      <ZelvoText class="min-h-[2lh] leading-[15px]" textColorType="title" fontSize={11} maxLines={2}>
        {goods.goods_name}
      </ZelvoText>
      <div class="flex items-baseline gap-[3px] whitespace-nowrap">
        <div class="text-xs font-bold text-voucher">
          ￥<span class="text-[15px]">{shop_price}</span>
        </div>
        {market_price !== shop_price && <UsualPrice class="text-[9px]">￥{market_price}</UsualPrice>}
      </div>
      {tags !== 'none' && <Tags goods={goods} onlyDiscount={tags === 'discount'} />}
    </Tappable>
  );
}

function Tags({ goods, onlyDiscount }: { goods: StoreGoods; onlyDiscount: boolean }) {
  const tenths = discount(goods.shop_price, goods.market_price)?.replace('.0', '');
  // Leave out the label "精品" if the voucher also has another label, such as "新品".
  const marks = salesTags(goods).filter((mark, index) => index === 0 || mark !== '精品');
  return (
    <>
      <div class="flex min-h-[13px] gap-[3px] text-[9px] leading-[1.45] whitespace-nowrap">
        {tenths && (
          <div class="rounded-[2px] border border-voucher px-[3px] leading-[1.25] text-voucher">
            {tenths}折
          </div>
        )}
        {!onlyDiscount &&
          marks.map((mark) => (
            <div key={mark} class="rounded-[2px] bg-voucher px-[3px] text-white">
              {mark}
            </div>
          ))}
      </div>
      {!onlyDiscount && TabMaxLineUtil.tabColum(goods.goods_label ?? [], 10)}
    </>
  );
}
