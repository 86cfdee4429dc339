import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { openGoods } from '@/locallife/common/openAdvertisement';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import type { OLSeckillGoodsModel } from './seckillModels';

interface OLSeckillGoodsRowProps {
  goods: OLSeckillGoodsModel;
  /** The status of the time slot: 0 upcoming, 1 running, 2 ended. */
  status: number;
  saleId?: Id | string;
}

/** A product in a flash sale, with its price and the percentage that has been sold. */
export const OLSeckillGoodsRow = ({ goods, status, saleId }: OLSeckillGoodsRowProps) => (
  <Tappable
    class="mx-[15px] mb-2.5 flex gap-2.5 rounded-lg bg-WhiteColor p-2.5"
    onTap={() => openGoods(goods.goods_id, { secId: saleId, quiet: true })}
  >
    <ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[120px] rounded-[5px]" />
    <div class="flex min-w-0 grow flex-col gap-1.5">
      <ZelvoText textColorType="title" fontSize={14} maxLines={2}>
        {goods.goods_name}
      </ZelvoText>
      {status !== 0 && (
        <OLSeckillProgressView label={status === 1 ? '已抢' : '售出'} percent={percentOf(goods.salf)} />
      )}
      <div class="mt-auto flex items-end justify-between gap-2">
        <div class="min-w-0">
          <div class="inline-block rounded-xs bg-[#f424241a] px-1 text-[10px] text-[#f42424]">秒杀价</div>
          <div class="flex flex-wrap items-baseline gap-x-2">
            <div class="text-sm text-TextRedColor">
              ￥<span class="text-[22px] leading-7 font-bold">{goods.sec_price}</span>
            </div>
            <div class="text-[13px] text-TextHintColor line-through">￥{goods.shop_price}</div>
          </div>
        </div>
        {status === 1 && <AssetImage src={R.assetsImagesOrluneSeckillCarIcon} class="size-[30px]" />}
      </div>
    </div>
  </Tappable>
);

const percentOf = (share = '') => Math.min(Math.max(Math.trunc(Number(share) || 0), 0), 100);

const OLSeckillProgressView = ({ label, percent }: { label: string; percent: number }) => (
  <div class="flex items-center gap-2">
    <div class="h-2 grow overflow-hidden rounded-full bg-CommonBGColor">
      <div class="h-full rounded-full bg-[#e8252b]" style={{ width: `${percent}%` }} />
    </div>
    <div class="shrink-0 text-[11px] whitespace-nowrap text-TextRedColor">
      {label}
      {percent}%
    </div>
  </div>
);
