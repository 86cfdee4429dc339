import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoGenerateAlertDialog } from '@/kit/ZelvoGenerateAlertDialog';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import { AddressRequest } from '@/mall/addresses/AddressRequest';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { StatefulView, ViewState } from '@/toolkit/view';
import { OLCartRequest } from './OLCartRequest';
import { ZelvoCartManager } from './ZelvoCartManager';

/** Under the cart: all or nothing, the sum, and the way to the checkout or, in edit mode, the deletion. */
export class ZelvoShoppingCartBottomView extends StatefulView {
  createState() {
    return new ShoppingCartBottomState();
  }
}

class ShoppingCartBottomState extends ViewState<ZelvoShoppingCartBottomView> {
  private cart = ZelvoCartManager.shared;
  private isSettling = false;

  private delete() {
    ZelvoGenerateAlertDialog.show({
      title: S.tips,
      content: S.delete_selected_product,
      cancelText: S.cancel,
      confirmText: S.sure,
      onConfirm: () => this.cart.deleteSelecteGoods(),
    });
  }

  private async settle() {
    if (this.isSettling || this.cart.getAllRecChecked() <= 0) return;
    this.isSettling = true;
    const confirmation = await ZelvoBaseApp.whileLoading(this.openConfirmation());
    this.isSettling = false;
    if (!confirmation) return;
    await confirmation.closed;
    this.cart.getCartList();
  }

  /** Without an address there is nothing to confirm yet: the address book opens instead. */
  private async openConfirmation() {
    const addresses = await new AddressRequest().getAddressList();
    if (addresses?.length === 0) {
      ZelvoBaseApp.showAndDismiss('normal', '请添加收货地址');
      pageStack.push(<pages.AddressManagerPage isSelect />);
    }
    const preview = addresses?.length ? await new OLCartRequest().flow() : undefined;
    return preview && pageStack.push(<pages.MaterialGoodsOrderCreatePage data={preview} type={0} />);
  }

  build() {
    const { cart } = this;
    return (
      <div class="border-t border-LineColor/50 pb-safe-bottom">
        <div class="flex h-[55px] items-center gap-2 px-3 text-sm whitespace-nowrap text-TextBlackColor">
          <ZelvoSelectorView
            size={20}
            isSelected={cart.isAllSelected}
            onChanged={(value) => cart.selecteAll(value)}
          />
          {S.select_all}
          <div class="min-w-0 grow text-right">{!cart.isEdit && <Total cart={cart} />}</div>
          <ZelvoButton
            class="h-10 min-w-24 px-3.5 text-[15px] text-white"
            delegate={ZelvoRadiusButtonDelegate()}
            onTap={() => (cart.isEdit ? this.delete() : this.settle())}
          >
            {cart.isEdit ? S.delete : `${S.settlement}(${cart.getAllRecChecked()})`}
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
        合计：<span class="text-TextRedColor">{cart.getFormattedSubTotal()}</span>
      </div>
      <ZelvoText textColorType="description" fontSize={11} maxLines={1}>
        (不含运费，已节省{cart.total?.discount_formated})
      </ZelvoText>
    </>
  );
}
