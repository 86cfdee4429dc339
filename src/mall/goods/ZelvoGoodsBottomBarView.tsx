import { OLGoodsDetailRequest } from '@/api/OLGoodsDetailRequest';
import { asSeen } from '@/common/changes/asSeen';
import { change } from '@/common/changes/change';
import { fetched } from '@/common/fetched';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { R } from '@/kit/R';
import { ZelvoButton } from '@/kit/ZelvoButton';
import {
  ZelvoRadiusButtonDelegate,
  ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate,
} from '@/kit/ZelvoButtonDelegate';
import { ZelvoGraphicTextCombinatioView } from '@/kit/ZelvoGraphicTextCombinatioView';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import type { SubmitMaterialOrderModel } from '@/mall/checkout/SubmitMaterialOrderModel';
import type { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import type { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { showBottomSheet } from '@/toolkit/showBottomSheet';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoCartManager } from '../cart/ZelvoCartManager';
import { previewToConfirm } from '../checkout/previewToConfirm';
import { creatOrder } from '../checkout/SubmitMaterialGoodsOrderReques';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';
import { openShop } from './ZelvoGoodsShopView';

interface GoodsBottomBarProps {
  id: string;
  goods: Loaded<OLGoodsInfoModel>;
  manager: ZelvoGoodsDetailDataManager;
  addressId?: string;
  sec_id?: string;
}

/**
 * The bar at the bottom of the product page, with icons for the store, favourites and the cart, and buttons for buying.
 */
export const ZelvoGoodsBottomBarView = view(() => new GoodsBottomBarState());

class GoodsBottomBarState extends ViewState<GoodsBottomBarProps> {
  private get goods() {
    return this.props.goods.value!;
  }

  private async toggleFavourite() {
    const { id, goods } = this.props;
    const isCollected = () => this.goods.goods_info.is_collect;
    const request = await change(
      new OLGoodsCollectionDelete(id),
      new OLGoodsDetailRequest().collectionGoods(id),
      { stillValid: asSeen(goods, isCollected), letsTaps: true },
    );
    if (request) this.setState(() => (this.goods.goods_info.is_collect = request.getData() ? 1 : 0));
  }

  private async openCart() {
    await pageStack.push(<pages.ZelvoShoppingCartPage />).closed;
    ZelvoEventBus.eventBus.fire(new OLAddShopCartSuccess());
  }

  private buyNow = oneAtATime(async () => {
    const data = await ZelvoBaseApp.whileLoading(this.preview());
    if (!data || !this.isOnTop) return;
    const { isInSeckill, seckill } = this.goods.goods_info;
    pageStack.push(
      <pages.MaterialGoodsOrderCreatePage
        data={data}
        type={1}
        secId={this.saleId}
        saleEnd={isInSeckill ? seckill.end : undefined}
        goodsId={this.props.id}
        goodsNum={this.number}
      />,
    );
  });

  /**
   * The id of the flash sale that determines the price. Normally, the product data contains this id. If it doesn't,
   * this is the id of the flash sale from which the shopper opened the product (`props.sec_id`).
   */
  private get saleId() {
    return this.goods.goods_info.seckill.sec_id ?? this.props.sec_id;
  }

  private get number() {
    return this.props.manager.goodsExtraInfo?.num ?? 1;
  }

  /**
   * Loads the checkout preview, and loads it again if the shopper has changed the quantity or the address in the
   * meantime.
   */
  private async preview(): Promise<SubmitMaterialOrderModel | undefined> {
    const { number } = this;
    const { id, addressId } = this.props;
    const data = await previewToConfirm(this, (addresses) => {
      // The shopper might have deleted the chosen address in the meantime.
      const address = addresses.find((one) => String(one.id) === addressId);
      return creatOrder(id, address && addressId, String(number), this.saleId);
    });
    return number === this.number && addressId === this.props.addressId ? data : this.preview();
  }

  build() {
    const { detail, cart_number, goods_info } = this.goods;
    if (goods_info.stock <= 0) return <div class="h-full">{unavailable('库存不足')}</div>;
    const isOnSale = goods_info.is_on_sale === 1;
    const isCollected = goods_info.is_collect === 1;
    const cartNum = Number.parseInt(cart_number ?? '', 10) || 0;
    return (
      <div class="flex h-full items-center gap-1 border-t-[0.5px] border-LineColor bg-WhiteColor pl-2 *:min-w-10">
        {detail && (
          <ZelvoGraphicTextCombinatioView
            image={R.assetsImagesOrluneShopManager}
            name="店铺"
            onTap={() => openShop(detail)}
          />
        )}
        {isOnSale && (
          <ZelvoGraphicTextCombinatioView
            image={
              isCollected
                ? R.assetsImagesIconQorbixIconCollectionStar
                : R.assetsImagesIconQorbixIconCollectionStarDisabled
            }
            name={isCollected ? '已收藏' : '收藏'}
            onTap={() => withLogin(() => this.toggleFavourite())}
          />
        )}
        <ZelvoGraphicTextCombinatioView
          image={R.assetsImagesIconQorbixIconShoppingCart}
          name={S.main_cart}
          quantity={cartNum > 0 ? ZelvoCartManager.shared.getFormattedTotalGoodsNum(cartNum) : undefined}
          onTap={() => withLogin(() => this.openCart())}
        />
        {isOnSale ? this.purchaseButtons(goods_info.isInSeckill) : unavailable('商品已下架')}
      </div>
    );
  }

  private async showSpecifications(isBuyNow: boolean) {
    const code = await fetched(import('./ZelvoSpecificationView'));
    if (!code) return;
    showBottomSheet(<code.ZelvoSpecificationView manager={this.props.manager} isBuyNow={isBuyNow} />);
  }

  /** Returns the buttons for buying. During a flash sale, there is only Buy Now. */
  private purchaseButtons(isInSeckill: boolean) {
    const { manager } = this.props;
    const isTeambuy = manager.dataType === 'teambuy';
    return (
      <div class="mr-2 ml-1 flex flex-1 gap-2 text-center text-[min(15px,3.8vw)] leading-tight text-TextWhiteColor *:min-w-0 max-[340px]:text-[11px]">
        {isInSeckill ? (
          <div class="flex-1" />
        ) : (
          <ZelvoButton
            class="h-11 flex-1"
            delegate={ZelvoRadiusButtonDelegate({ color: 'var(--color-YellowColorButton)' })}
            onTap={() => withLogin(isTeambuy ? () => this.showSpecifications(false) : manager.addCart)}
          >
            {isTeambuy ? S.individual_shopping : S.add_shopping_cart}
          </ZelvoButton>
        )}
        <ZelvoButton
          class={`h-11 ${isInSeckill ? 'flex-3' : 'flex-1'}`}
          delegate={ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate()}
          onTap={() => withLogin(isTeambuy ? () => this.showSpecifications(true) : this.buyNow)}
        >
          {isTeambuy ? `${manager.getRealPrice()} ${S.start_a_group}` : S.buy_now}
        </ZelvoButton>
      </div>
    );
  }
}

const unavailable = (reason: string) => (
  <div class="flex h-full flex-1 items-center justify-center bg-ThemeColorNotClickable text-TextWhiteColor">
    {reason}
  </div>
);
