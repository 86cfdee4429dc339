import { askFor, askForList, silently } from '@/common/ask';
import { EasyRefreshView } from '@/common/EasyRefreshView';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { WaitingView } from '@/common/WaitingView';
import { FailedView } from '@/kit/FailedView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { EmptyView } from '@/locallife/common/EmptyView';
import { type Advertisement, openAdvertisement } from '@/locallife/common/openAdvertisement';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { Banners } from '../common/Banners';
import { OLSeckillGoodsRow } from './OLSeckillGoodsRow';
import { OLSeckillRequest } from './OLSeckillRequest';
import { OLSeckillBannerModel, OLSeckillTimeLineModel } from './seckillModels';

/** The title for each status of a time slot: 0 upcoming, 1 running, 2 ended. */
const titles = ['即将开始', '秒杀进行中', '秒杀已结束'];
const running = 1;

/** Opens what a slide advertises. Ignores slides for flash sales, because this page already shows a flash sale. */
const openSlide = (slide: Advertisement) => slide.ad_type !== 4 && openAdvertisement(slide);

/** The page of a flash sale, with a tab for each time slot. */
export const OLSeckillGoodsListPage = view(() => new OLSeckillGoodsListPageState());

class OLSeckillGoodsListPageState extends ViewState<{ secId?: Id | string }> {
  private chosenId?: Id;
  private timeLine = new Loaded(() =>
    askFor(OLSeckillTimeLineModel, 'seckill/data/time', { type: 1 }, silently),
  );
  private banners = new Loaded(() => askForList(OLSeckillBannerModel, 'seckill/banner', {}, silently));
  private goods = mallList(
    () => {
      const { secId } = this.props;
      const { chosenId } = this;
      return new OLSeckillRequest({
        type: 0,
        sec_id: secId === undefined ? undefined : String(secId),
        tb_id: chosenId === undefined ? undefined : String(chosenId),
      });
    },
    { id: ({ goods_id }) => goods_id, failure: null },
  );

  private get times() {
    return this.timeLine.value?.data ?? [];
  }

  private get chosen() {
    return this.times.findIndex(({ tb_id }) => tb_id === this.chosenId);
  }

  override initState() {
    this.redrawWith(this.banners, this.goods);
    this.load();
  }

  private async load(quiet = false) {
    const { chosenId } = this;
    this.banners.reload();
    await this.timeLine.reload();
    // The shopper may have selected another time slot in the meantime.
    if (this.chosenId !== chosenId) return;
    this.chosenId = this.times.findLast(({ status }) => status === running)?.tb_id ?? chosenId;
    await this.goods.reload({ quiet, clear: this.chosenId !== chosenId });
  }

  /**
   * Retries after the products couldn't be loaded. If the time slots have been loaded, reloads only the products, so
   * that the selected slot stays selected.
   */
  private loadAgain() {
    if (this.times.length) this.goods.reload();
    else this.load();
  }

  private choose(index: number) {
    this.chosenId = this.times[index]?.tb_id;
    this.goods.reload({ clear: true });
  }

  build() {
    const { goods, times, chosen } = this;
    const status = times[chosen]?.status ?? running;
    const isEmpty = goods.page > 0 && goods.items.length === 0;
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            backgroundColor="#e8252b"
            title={<AssetImage src={R.assetsImagesOrluneOlSeckillIcon} class="h-[18px]" />}
            bottom={this.strip()}
          />
        }
        body={
          <RowsView
            class="h-full"
            list={goods}
            isPublic
            header={EasyRefreshView.head}
            footer={EasyRefreshView.foot}
            onRefresh={() => this.load(true)}
            row={(one) => (
              <OLSeckillGoodsRow key={one.goods_id} goods={one} status={status} saleId={this.props.secId} />
            )}
            empty={<EmptyView title="暂无内容" />}
            failed={<FailedView text="加载失败" again={() => this.loadAgain()} />}
            waiting={goods.state === 'idle' && <WaitingView />}
          >
            {!isEmpty && this.head(titles[status])}
          </RowsView>
        }
      />
    );
  }

  private strip() {
    const { times } = this;
    return (
      <TabStrip
        scrollable
        class="min-h-[42px] px-1 pb-1.5"
        tabClass="group min-w-20 px-2 text-center"
        index={this.chosen}
        labels={times.map(({ time, title }) => (
          <div key={time} class="text-white">
            <div class="text-[15px] leading-5 font-bold">{time}</div>
            <div class="rounded-full px-1.5 text-[10px] leading-4 group-aria-selected:bg-white group-aria-selected:text-[#e8252b]">
              {title}
            </div>
          </div>
        ))}
        onTap={(index) => this.choose(index)}
      />
    );
  }

  private head(title?: string) {
    const { value: banners = [] } = this.banners;
    return (
      <div class="flex flex-col gap-2.5 px-[15px] py-2.5">
        {banners.length > 0 && <Banners banners={banners} onTap={openSlide} />}
        <div class="flex items-center justify-center gap-1.5 text-[15px] text-TextBlackColor">
          <AssetImage src={R.assetsImagesOrluneSeckillTitle1} class="h-[15px] w-[19px]" />
          {title}
          <AssetImage src={R.assetsImagesOrluneSeckillTitle2} class="h-[15px] w-[19px]" />
        </div>
      </div>
    );
  }
}
