import { openGoods } from '@/common/openAdvertisement';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { Countdown } from '@/toolkit/Countdown';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { StatefulView, ViewState } from '@/toolkit/view';
import type { RunningSale } from './RunningSale';
import type { OLSeckillGoodsModel } from './seckillModels';

interface OLMallHomeSeckillViewProps {
  sale: RunningSale;
  /** The running time has ended. */
  callRefresh: () => void;
}

/** The flash sale's times, what is left of the running one, and its goods. */
export class OLMallHomeSeckillView extends StatefulView<OLMallHomeSeckillViewProps> {
  createState() {
    return new OLMallHomeSeckillViewState();
  }
}

class OLMallHomeSeckillViewState extends ViewState<OLMallHomeSeckillView> {
  /** One second longer than the sale, so that it is over for the mall too. */
  private left = new Countdown();
  /** Counted down to once: if the mall's clock is behind the phone's, it names the same end again. */
  private end?: number;

  override initState() {
    this.followSale();
    this.own(() => this.left.stop());
    this.own(this.left.listen((seconds) => this.follow(seconds)));
  }

  override didUpdate() {
    this.followSale();
  }

  private followSale() {
    const end = this.props.sale.running?.end_time;
    if (end === undefined || end === this.end) return;
    this.end = end;
    this.left.start(end + 1 - Date.now() / 1000);
  }

  private follow(seconds: number) {
    this.setState();
    if (seconds === 0) this.props.callRefresh();
  }

  build() {
    const { id, times, running, goods } = this.props.sale;
    return (
      <Tappable
        class="flex min-h-[210px] flex-col overflow-hidden rounded-[10px] bg-WhiteColor"
        onTap={() => pageStack.push(<pages.OLSeckillGoodsListPage secId={id} />)}
      >
        <div class="flex items-center justify-around gap-1 px-1 py-2 text-center">
          <div class="shrink-0">
            <AssetImage src={R.assetsImagesOrluneOlSeckillIcon2} class="h-[15px]" />
            <div class="mt-1 text-[10px] text-TextBlackColor tabular-nums">
              仅剩{clock(Math.max(this.left.value - 1, 0))}
            </div>
          </div>
          {times.map((one) => (
            <div
              key={one.tb_id}
              class={`min-w-0 ${one === running ? 'text-TextRedColor' : 'text-TextHintColor'}`}
            >
              <div class={`text-[15px] font-bold ${one === running ? '' : 'text-TextBlackColor'}`}>
                {one.time}
              </div>
              <div class="text-[10px]">{one.title}</div>
            </div>
          ))}
        </div>
        <ScrollView axis="x" class="grow bg-[#ff9f421a] py-2.5">
          {goods.map((one) => (
            <GoodsCard key={one.goods_id} goods={one} saleId={id} />
          ))}
        </ScrollView>
      </Tappable>
    );
  }
}

/** Hours may be more than a day's. */
const clock = (seconds: number) =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
    .map((part) => String(part).padStart(2, '0'))
    .join(':');

const GoodsCard = ({ goods, saleId }: { goods: OLSeckillGoodsModel; saleId?: string }) => (
  <Tappable
    class="ml-2.5 flex w-[90px] flex-col items-center last:mr-2.5"
    aria-label={goods.goods_name}
    onTap={() => openGoods(goods.goods_id, { secId: saleId })}
  >
    <ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[90px] rounded-[5px]" />
    <div class="mt-1.5 flex max-w-full items-center gap-1 rounded-full bg-linear-to-b from-[#ff7a45] to-[#e8252b] p-0.5 pl-2 text-white">
      <div class="truncate text-[11px]">
        ￥<span class="text-sm leading-4">{goods.sec_price}</span>
      </div>
      <div class="flex size-4 shrink-0 items-center justify-center rounded-full bg-white text-[10px] text-[#e8252b]">
        抢
      </div>
    </div>
    <div class="max-w-full truncate text-[11px] text-TextHintColor line-through">
      ￥<span class="text-sm">{goods.shop_price}</span>
    </div>
  </Tappable>
);
