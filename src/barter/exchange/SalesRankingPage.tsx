import { askFor } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { LazyRows } from '@/toolkit/LazyRows';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { Medal } from '../common/Medal';
import { requestFailed } from '../common/requestFailed';
import { HomeGoodsModel, type HotX } from '../models/HomeGoodsModel';
import { PriceLabelWidget } from './PriceLabelWidget';

/** The list of the mall's best-selling products. */
export const SalesRankingPage = view(() => new SalesRankingPageState());

class SalesRankingPageState extends ViewState {
  private homeGoods = new Loaded(() =>
    askFor(
      HomeGoodsModel,
      'home/goods',
      { token: ZelvoBaseApp.getToken() },
      { ...requestFailed, quiet: true },
    ),
  );

  override initState() {
    this.homeGoods.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="销量排行" backgroundColor="var(--color-ThemeColor)" />}
        body={
          <LoadedView of={this.homeGoods}>
            {({ hot = [] }) => (
              <ScrollView class="h-full">
                <LazyRows
                  count={hot.length}
                  row={(index) => <SalesRankGoodsItemWideWidget rank={index + 1} goods={hot[index]!} />}
                />
              </ScrollView>
            )}
          </LoadedView>
        }
      />
    );
  }
}

function SalesRankGoodsItemWideWidget({ rank, goods }: { rank: number; goods: HotX }) {
  const open = () => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods.goods_id} />);
  return (
    <div class="px-2.5 pt-2.5">
      <Tappable
        data-goods
        class="relative flex min-h-[110px] items-center py-1.5 rounded-[10px] bg-WhiteColor px-[15px]"
        onTap={open}
      >
        <div class="relative">
          <ZelvoCacheNetImageView url={goods.goods_img} class="size-[90px] rounded-[7px]" />
          <Medal rank={rank} class="-top-[7px] -left-[7px]" />
        </div>
        <div class="ml-2.5 min-w-0 flex-1">
          <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
            {goods.goods_name}
          </ZelvoText>
          <div class="h-1.5" />
          <PriceLabelWidget
            isVip
            price={goods.vip?.replaceAll('¥', '') ?? '0.00'}
            shieldPrice={goods.shield_price}
          />
          <PriceLabelWidget price={goods.pu ?? ''} />
        </div>
        <AssetImage
          src={R.assetsImagesIconZupoIconGo}
          class="absolute right-[15px] bottom-2.5 size-[27.5px]"
        />
      </Tappable>
    </div>
  );
}
