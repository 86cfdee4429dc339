import { allSent } from '@/common/changes/save';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoGenerateAlertDialog } from '@/kit/ZelvoGenerateAlertDialog';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import { previewToConfirm } from '@/mall/checkout/previewToConfirm';
import type { SubmitMaterialOrderModel } from '@/mall/checkout/SubmitMaterialOrderModel';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';
import { ViewState, view } from '@/toolkit/view';
import { OLCartRequest } from './OLCartRequest';
import { ZelvoCartManager } from './ZelvoCartManager';

/**
 * The bar below the cart, with "select all", the total and the checkout button. In edit mode, the button deletes the
 * selected lines instead.
 */
export const ZelvoShoppingCartBottomView = view(() => new ShoppingCartBottomState());

class ShoppingCartBottomState extends ViewState {
  private cart = ZelvoCartManager.shared;

  private delete() {
    const dialog = ZelvoGenerateAlertDialog.show({
      title: S.tips,
      content: S.delete_selected_product,
      cancelText: S.cancel,
      confirmText: S.sure,
      onConfirm: () => {
        dialog.close();
        this.cart.deleteSelecteGoods();
      },
    });
  }

  private checkOut = oneAtATime(async () => {
    const data = await ZelvoBaseApp.whileLoading(this.preview());
    if (!data || !this.isOnTop) return;
    const confirmation = pageStack.push(<pages.MaterialGoodsOrderCreatePage data={data} type={0} />);
    confirmation.closed.then(() => ZelvoBaseApp.whileLoading(this.cart.getCartList(), { page: this.route }));
  });

  /** Loads the checkout preview, and loads it again if the shopper has changed the cart in the meantime. */
  private async preview(): Promise<SubmitMaterialOrderModel | undefined> {
    const { cart } = this;
    const { changes } = cart;
    await allSent();
    if (!cart.isAnythingChecked) return undefined;
    const data = await previewToConfirm(this, () => new OLCartRequest().flow());
    // The preview might have failed because a product is no longer sold, so reload the cart.
    if (!data) cart.getCartList();
    return changes === cart.changes ? data : this.preview();
  }

  build() {
    const { cart } = this;
    return (
      <div class="border-t border-hairline">
        <div class="flex min-h-[55px] items-center gap-2 px-3 py-1 text-[min(14px,4vw)] whitespace-nowrap text-TextBlackColor">
          <ZelvoSelectorView
            size={20}
            label={S.select_all}
            isSelected={cart.isAllSelected}
            onChanged={(value) => cart.selecteAll(value)}
          />
          {S.select_all}
          <div class="min-w-0 grow text-right">{!cart.isEdit && <Total cart={cart} />}</div>
          <ZelvoButton
            class="h-10 min-w-24 px-3 text-center text-[min(15px,3.8vw)] leading-tight text-white max-[360px]:w-24 max-[360px]:px-1 max-[360px]:whitespace-normal"
            delegate={ZelvoRadiusButtonDelegate()}
            onTap={() => (cart.isEdit ? this.delete() : this.checkOut())}
          >
            {cart.isEdit ? S.delete : S.settlement}
            {!cart.isEdit && cart.areSumsKnown && `(${cart.getAllRecChecked()})`}
          </ZelvoButton>
        </div>
      </div>
    );
  }
}

function Total({ cart }: { cart: ZelvoCartManager }) {
  return (
    <>
      <div class="truncate">
        合计：<span class="text-TextRedColor">{cart.areSumsKnown ? cart.getFormattedSubTotal() : '--'}</span>
      </div>
      <ZelvoText
        class="leading-tight whitespace-normal"
        textColorType="description"
        fontSize={11}
        maxLines={2}
      >
        (不含运费，已节省{cart.areSumsKnown ? cart.total?.discount_formated : '--'})
      </ZelvoText>
    </>
  );
}
