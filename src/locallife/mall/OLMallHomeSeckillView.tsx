import { SaleClock } from '@/common/SaleClock';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { openGoods } from '@/locallife/common/openAdvertisement';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { isRunning, type RunningSale } from './RunningSale';
import type { OLSeckillGoodsModel, SeckillTimeModel } from './seckillModels';

interface OLMallHomeSeckillViewProps {
  sale: RunningSale;
  /**
   * Called when the countdown of the current time slot has ended, and then again at intervals until the mall reports
   * that the slot is over. `again` is true for these retries.
   */
  callRefresh: (again: boolean) => unknown;
}

/** The flash sale on the mall tab. Shows the time slots, and the countdown and products of the current slot. */
export const OLMallHomeSeckillView = ({ sale, callRefresh }: OLMallHomeSeckillViewProps) => (
  <Tappable
    class="flex min-h-[210px] flex-col overflow-hidden rounded-[10px] bg-WhiteColor"
    onTap={() => pageStack.push(<pages.OLSeckillGoodsListPage secId={sale.id} />)}
  >
    <div class="flex items-center pl-2.5">
      <div class="shrink-0">
        <AssetImage src={R.assetsImagesOrluneOlSeckillIcon2} class="h-[15px]" />
        <div class="mt-1 text-[10px] text-TextBlackColor tabular-nums">
          仅剩
          <SaleClock end={sale.times.find(isRunning)?.end_time} onEnd={callRefresh}>
            {(parts) => parts.join(':')}
          </SaleClock>
        </div>
      </div>
      <ScrollView axis="x" class="min-w-0 grow py-2">
        {sale.times.map((time) => (
          <SaleTime key={time.tb_id} time={time} />
        ))}
      </ScrollView>
    </div>
    <ScrollView axis="x" class="grow bg-[#ff9f421a] py-2.5">
      {sale.goods.map((goods) => (
        <SaleGoods key={goods.goods_id} goods={goods} saleId={sale.id} />
      ))}
    </ScrollView>
  </Tappable>
);

const SaleTime = ({ time }: { time: SeckillTimeModel }) => (
  <div class={`mx-auto px-1.5 text-center ${isRunning(time) ? 'text-TextRedColor' : 'text-TextHintColor'}`}>
    <div class={`text-[15px] font-bold ${isRunning(time) ? '' : 'text-TextBlackColor'}`}>{time.time}</div>
    <div class="text-[10px]">{time.title}</div>
  </div>
);

const SaleGoods = ({ goods, saleId }: { goods: OLSeckillGoodsModel; saleId?: string }) => (
  <Tappable
    class="ml-2.5 flex min-w-[90px] flex-col items-center last:mr-2.5"
    aria-label={`${goods.goods_name} ￥${goods.sec_price}`}
    onTap={() => openGoods(goods.goods_id, { secId: saleId })}
  >
    <ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[90px] rounded-[5px]" />
    <div class="mt-1.5 flex items-center gap-1 rounded-full bg-linear-to-b from-[#f5542c] to-[#e0202a] p-0.5 pl-2 whitespace-nowrap text-white">
      <div class="text-[11px]">
        ￥<span class="text-sm leading-4">{goods.sec_price}</span>
      </div>
      <div class="flex size-4 shrink-0 items-center justify-center rounded-full bg-white text-[10px] text-[#e0202a]">
        抢
      </div>
    </div>
    <div class="text-[11px] whitespace-nowrap text-TextHintColor line-through">
      ￥<span class="text-sm">{goods.shop_price}</span>
    </div>
  </Tappable>
);
