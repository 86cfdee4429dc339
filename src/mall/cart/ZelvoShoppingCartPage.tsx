import { follow } from '@/common/changes/follow';
import { LoadedView } from '@/common/LoadedView';
import { openLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoHomeSuggestGoodsView } from '@/common/ZelvoHomeSuggestGoodsView';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { FailedView } from '@/kit/FailedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { RefreshView } from '@/toolkit/RefreshView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { OLAddShopCartSuccess } from './cartRequests';
import { ZelvoCartManager } from './ZelvoCartManager';
import { ZelvoShoppingCartBottomView } from './ZelvoShoppingCartBottomView';
import { ZelvoShoppingCartStoreCellView } from './ZelvoShoppingCartStoreCellView';

export const ZelvoShoppingCartPage = view(() => new ShoppingCartPageState());

class ShoppingCartPageState extends ViewState {
  private cart = ZelvoCartManager.shared;

  override initState() {
    this.cart.isEdit = false;
    this.redrawWith(this.cart.cartValueNotifier);
    this.listen(OLAddShopCartSuccess, () => this.doubtEmpty());
    follow(this, OLAddShopCartSuccess, this.cart.reading);
    // This page has no button for signing in, so open the login page when the login expires.
    this.listen(OLUserTokenRefreshEvent, () => this.isOnTop && !ZelvoBaseApp.getToken() && openLogin());
    this.doubtEmpty();
    this.refresh();
  }

  /**
   * If the cart is empty, discards it, so that the page shows a spinner until the cart has reloaded. Products might
   * have been added since the cart was last loaded.
   */
  private doubtEmpty() {
    if (!this.cart.cartList.length) this.cart.reading.value = undefined;
  }

  private refresh() {
    this.cart.getCartList();
  }

  private toggleEdit() {
    this.setState(() => (this.cart.isEdit = !this.cart.isEdit));
  }

  /** Returns the view shown instead of cart lines: a spinner, an error message, or a message that the cart is empty. */
  private placeholder() {
    const empty = <ZelvoNoDataView text={S.no_shopping_cart} />;
    const failed = <FailedView again={() => this.refresh()} />;
    return (
      <LoadedView of={this.cart.reading} failed={ZelvoBaseApp.getToken() ? failed : empty}>
        {() => empty}
      </LoadedView>
    );
  }

  build() {
    const { cartList, bestGoods, isEdit } = this.cart;
    const hasGoods = cartList.length > 0;
    const isFilled = hasGoods && ZelvoBaseApp.getToken() !== '';
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="购物车" elevation={1} />}
        body={
          <div class="flex h-full flex-col">
            {hasGoods && (
              <div class="flex justify-end border-b border-hairline">
                <Tappable class="px-4 py-3 text-sm text-TextBlackColor" onTap={() => this.toggleEdit()}>
                  {isEdit ? '完成' : '编辑'}
                </Tappable>
              </div>
            )}
            <RefreshView class="grow" onRefresh={() => this.refresh()}>
              {isFilled &&
                cartList.map((store) => <ZelvoShoppingCartStoreCellView key={store.ru_id} store={store} />)}
              {!isFilled && <div class={bestGoods.length > 0 ? 'h-80' : 'h-full'}>{this.placeholder()}</div>}
              {bestGoods.length > 0 && <SuggestListHeader />}
              <ZelvoHomeSuggestGoodsView goods={bestGoods} />
            </RefreshView>
          </div>
        }
        bottomBar={hasGoods && <ZelvoShoppingCartBottomView />}
      />
    );
  }
}

function SuggestListHeader() {
  const line = <div class="h-px w-12 bg-LineColor" />;
  return (
    <div class="flex items-center justify-center gap-3 bg-CommonBGColor pt-4 pb-2 text-sm text-TextBlackColor">
      {line}
      可能你想要
      {line}
    </div>
  );
}
