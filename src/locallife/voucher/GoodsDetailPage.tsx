import { askFor, call } from '@/common/ask';
import { asSeen } from '@/common/changes/asSeen';
import { change } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { FlashSaleBar } from '@/common/FlashSaleBar';
import { LoadedView } from '@/common/LoadedView';
import { withLogin } from '@/common/withLogin';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { R } from '@/kit/R';
import { TabMaxLineUtil } from '@/kit/TabMaxLineUtil';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoHomeBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import { ZelvoText } from '@/kit/ZelvoText';
import { CommentItem } from '@/locallife/common/CommentItem';
import { EmptyView } from '@/locallife/common/EmptyView';
import { mayBuy } from '@/locallife/common/mayBuy';
import { GoodsFictitiousCommentModel } from '@/models/GoodsFictitiousCommentModel';
import type { Id } from '@/models/json';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { type GoodsFictitiousDetailModel, VoucherGoods } from '../models/GoodsFictitiousDetailModel';
import { BuyBar } from './BuyBar';
import { SubOrderPage } from './SubOrderPage';
import { askForVoucher, goodsLabels, isOnSale, offerOf, priceToPay } from './voucherGoods';

/**
 * Fired when the shopper may have liked a voucher or removed their like. `change` also uses it to identify the voucher.
 */
class GoodsLikeEvent {
  constructor(readonly goodsId?: Id) {}
}

interface GoodsDetailPageProps {
  goodsId?: Id;
  /** The flash sale in which the shopper found or ordered the voucher. */
  secId?: Id | string;
}

/** The page of a nearby store's voucher, with pictures, the price, reviews and a buy button. */
export const GoodsDetailPage = view(() => new GoodsDetailPageState());

class GoodsDetailPageState extends ViewState<GoodsDetailPageProps> {
  private detail = new Loaded(() => askForVoucher(this.props.goodsId, this.props.secId, { failure: null }));
  private comments = new Loaded(() => {
    const data = { id: this.props.goodsId, page: 1, size: 10 };
    return askFor(GoodsFictitiousCommentModel, 'goods/fictitious/comment', data, { toast: 'error' });
  });

  override initState() {
    this.redrawWith(this.detail);
    this.own(this.detail.listen(() => this.awaitSale()));
    follow(
      this,
      GoodsLikeEvent,
      this.detail,
      ({ goodsId }) => String(goodsId) === String(this.props.goodsId),
    );
    // After a sign-in, reload the voucher, because its details show whether the user likes it.
    follow(this, OLUserTokenRefreshEvent, this.detail);
    this.detail.reload();
    this.comments.reload();
  }

  /** Renders the page again when the voucher's flash sale begins. */
  private awaitSale() {
    const begin = Number(this.detail.value?.goods?.seckill?.start_time ?? 0) * 1000;
    if (begin > Date.now()) this.after(begin - Date.now(), () => this.setState());
  }

  /**
   * Likes the voucher, or removes the like. The request toggles the like, so it is sent only if the page shows the
   * current state.
   */
  private like() {
    const { goodsId } = this.props;
    const stillValid = asSeen(this.detail, () => this.detail.value?.goods?.give);
    const request = call('goods/fictitious/give', { id: goodsId });
    change(new GoodsLikeEvent(goodsId), request, { stillValid, toast: 'error', letsTaps: true });
  }

  private buy = oneAtATime(async (goods: VoucherGoods) => {
    if (!(await mayBuy(this))) return;
    const { goods_id = 0, goods_name = '', goods_thumb = '' } = goods;
    pageStack.push(
      <SubOrderPage
        {...offerOf(goods, this.props.secId)}
        picture={goods_thumb}
        goodsName={goods_name}
        goodsId={goods_id}
      />,
    );
  });

  build() {
    const goods = this.detail.value?.goods;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="商品详情" />}
        body={<LoadedView of={this.detail}>{(detail) => this.body(detail)}</LoadedView>}
        bottomBar={
          goods && (
            <BuyBar text="立即购买" onTap={() => withLogin(() => this.buy(goods), 'slide')}>
              合计
              <Price now={priceToPay(goods)} usual={goods.market_price} />
            </BuyBar>
          )
        }
      />
    );
  }

  private body({ goods = new VoucherGoods(), seller }: GoodsFictitiousDetailModel) {
    const pictures = goods.goods_img ?? [];
    return (
      <ScrollView class="h-full">
        {this.head(goods, seller?.rz_shopName)}
        <ZelvoCardShapedContainer>
          {pictures.length > 0 && (
            <ZelvoSwiperView
              class="aspect-square"
              delegate={ZelvoHomeBannerSwiperDelegate(pictures.length > 1)}
              itemCount={pictures.length}
              itemBuilder={(index) => <ZelvoCacheNetImageView url={pictures[index]} class="size-full" />}
            />
          )}
          <div class="flex flex-wrap gap-1.5 px-[15px] pt-3 text-[11px] leading-[18px] empty:hidden">
            {goodsLabels(goods).map((label) => (
              <div
                key={label}
                class={`rounded-[3px] border border-voucher px-1.5 ${label.endsWith('折') ? 'text-voucher' : 'bg-voucher text-white'}`}
              >
                {label}
              </div>
            ))}
          </div>
          {this.prices(goods)}
          <div class="px-[15px] pb-3">{TabMaxLineUtil.tabColum(goods.goods_label ?? [], 30)}</div>
        </ZelvoCardShapedContainer>
        {this.reviews()}
        <div class="h-2.5" />
      </ScrollView>
    );
  }

  private head({ goods_name, give, fabulous = 0 }: VoucherGoods, store?: string) {
    return (
      <div class="bg-WhiteColor px-[15px] pt-1 pb-3">
        <div class="flex items-center gap-1.5 text-[13px]">
          <AssetImage src={R.assetsImagesOrluneShopManager} class="size-4" />
          {store}
        </div>
        <div class="mt-1.5 flex items-end justify-between gap-3">
          <ZelvoText class="min-w-0" textColorType="title" fontSize={17} isBold>
            {goods_name}
          </ZelvoText>
          <Tappable
            class={`-m-2 shrink-0 p-2 ${give ? 'text-[#f42424]' : 'text-TextHintColor'}`}
            aria-label={`点赞 ${fabulous}`}
            aria-pressed={give ?? false}
            onTap={() => this.like()}
          >
            <div class="flex items-center gap-1 rounded-full border border-current px-2.5 text-xs leading-[22px]">
              <AssetImage src={R.assetsImagesOrluneDianzan} color="currentColor" class="size-3" />
              {fabulous}
            </div>
          </Tappable>
        </div>
      </div>
    );
  }

  private prices(goods: VoucherGoods) {
    const { seckill, goods_price, market_price, sales = 0, stock = '0', volume_month = 0 } = goods;
    if (isOnSale(goods))
      return (
        <div class="mt-3">
          <FlashSaleBar
            price={seckill?.sec_price ?? '0.00'}
            marketPrice={market_price ?? '0.00'}
            sold={`已售${sales} | 库存${stock}`}
            end={Number(seckill?.end_time ?? 0)}
            onEnd={() => this.detail.reload()}
          />
        </div>
      );
    return (
      <div class="flex flex-wrap items-baseline gap-x-2 px-[15px] pt-2">
        <Price now={goods_price} usual={market_price} />
        <span class="ml-auto text-xs text-TextHintColor">
          库存{stock} | 月销 {volume_month}
        </span>
      </div>
    );
  }

  private reviews() {
    return (
      <ZelvoCardShapedContainer class="pb-[15px]">
        <div class="px-[15px] pt-[15px] text-[15px] font-bold text-TextBlackColor">商品点评</div>
        <LoadedView of={this.comments}>
          {({ list }) =>
            list?.length ? (
              list.map((review) => <CommentItem key={review.comment_id} comment={review} />)
            ) : (
              <EmptyView title="暂无点评" />
            )
          }
        </LoadedView>
      </ZelvoCardShapedContainer>
    );
  }
}

const Price = ({ now = '', usual = '' }: { now?: string; usual?: string }) => (
  <>
    <span class="font-bold text-TextRedColor">
      ￥<span class="text-[22px] leading-7">{now}</span>
    </span>
    {usual && usual !== now && <span class="text-xs text-TextHintColor line-through">￥{usual}</span>}
  </>
);
