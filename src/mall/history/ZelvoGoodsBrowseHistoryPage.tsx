import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { type CardRoundedCorner, cornerOf, ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoListCellView } from '@/kit/ZelvoListCellView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { LazyRows } from '@/toolkit/LazyRows';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { type BrowseHistoryGoodsModel, browseHistory } from './browseHistory';

/** The list of products that the shopper has viewed. */
export const ZelvoGoodsBrowseHistoryPage = view(() => new GoodsBrowseHistoryPageState());

class GoodsBrowseHistoryPageState extends ViewState {
  private goods = new Loaded(browseHistory);

  override initState() {
    this.goods.reload();
    // The old list stays until the new one has loaded, so that the same shopper doesn't lose their place.
    followUser(this, { reload: () => this.goods.reload() });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="浏览足迹" />}
        body={<LoadedView of={this.goods}>{(goods) => this.rows(goods)}</LoadedView>}
      />
    );
  }

  private rows(goods: BrowseHistoryGoodsModel[]) {
    if (goods.length === 0) return <ZelvoNoDataView text={S.no_history} onTap={() => this.goods.reload()} />;
    return (
      <ScrollView class="h-full">
        <LazyRows
          count={goods.length}
          row={(index) => <HistoryRow goods={goods[index]!} corner={cornerOf(index, goods.length)} />}
        />
      </ScrollView>
    );
  }
}

function HistoryRow({ goods, corner }: { goods: BrowseHistoryGoodsModel; corner: CardRoundedCorner }) {
  return (
    <Tappable data-goods onTap={() => open(goods)}>
      <ZelvoCardShapedContainer class="h-[110px]" cardRoundedCorner={corner} autoShowBottomSeparatedLine>
        <ZelvoListCellView
          isTitleAndSubTitleMutuallyExclusive
          iconView={<ZelvoCacheNetImageView url={goods.goods_thumb} class="size-[84px] rounded-md" />}
          title={
            <ZelvoText class="pr-4" textColorType="title" fontSize={15} maxLines={2}>
              {goods.goods_name}
            </ZelvoText>
          }
          subTitle={
            <div class="flex items-baseline gap-2">
              <ZelvoText textColorType="money" fontSize={16}>
                {goods.shop_price}
              </ZelvoText>
              <ZelvoText class="line-through" textColorType="description" fontSize={12}>
                {goods.market_price}
              </ZelvoText>
            </div>
          }
        />
      </ZelvoCardShapedContainer>
    </Tappable>
  );
}

/** Opens a product. Products with an extension code belong to nearby stores, which have their own product page. */
function open({ goods_id, extension_code }: BrowseHistoryGoodsModel) {
  if (goods_id === undefined) return;
  pageStack.push(
    extension_code === '' ? (
      <pages.ZelvoGoodsDetailPage goodsId={goods_id} />
    ) : (
      <pages.GoodsDetailPage goodsId={goods_id} />
    ),
  );
}
