import { CommonDialog } from '@/common/CommonDialog';
import { LockedFields } from '@/common/LockedFields';
import { followUser } from '@/common/onOtherUser';
import { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { AddressRefreshEvent } from '@/mall/addresses/AddressRequest';
import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { keyboardInset } from '@/toolkit/keyboardInset';
import type { Release } from '@/toolkit/Lifetime';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { showAlert } from '@/toolkit/showAlert';
import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { Checkout, type CheckoutProps } from './Checkout';
import { CheckoutBar } from './CheckoutBar';
import { MaterialOrderPayInfo } from './MaterialOrderPayInfo';
import { ordersInstead } from './ordersInstead';
import { StoreListView } from './StoreListView';

/** The checkout page, where the shopper checks an order, submits it and pays. */
export const MaterialGoodsOrderCreatePage = view(() => new MaterialGoodsOrderCreatePageState());

class MaterialGoodsOrderCreatePageState extends ViewState<CheckoutProps> {
  private payment = new Payment(this, () => this.checkout.thing, ordersInstead);
  private checkout!: Checkout;
  /** Set when the alert about stores without shipping is scheduled, so that the alert appears only once. */
  private refusal?: Release;

  private get order() {
    return this.checkout.order;
  }

  override initState() {
    this.checkout = new Checkout(this.props, this.payment, (isPaid) => this.paymentEnded(isPaid));
    this.redrawWith(this.payment.busy, keyboardInset);
    this.listenWhenSeen(AddressRefreshEvent, () => this.checkout.followAddress());
    followUser(this, { reload: () => this.whenSeen(() => this.checkout.followAddress()) });
    // An order from the cart changes with the cart, so reload the preview.
    if (this.props.type === 0) this.listenWhenSeen(OLAddShopCartSuccess, () => this.checkout.renew());
    this.checkShipping();
    this.followSale();
    this.route.backGuard = () => {
      this.leave();
      return true;
    };
  }

  override didUpdate() {
    this.checkShipping();
  }

  private checkShipping() {
    const { canBeOrdered, noShippingShopNames } = this.order;
    if (canBeOrdered || this.refusal) return;
    this.refusal = this.after(1000, async () => {
      await showAlert({
        title: '提示',
        message: `${noShippingShopNames.join('、')}店铺没有设置配送信息，暂不支持购买`,
        buttons: [{ text: '确认' }],
      }).closed;
      this.leave();
    });
  }

  private followSale() {
    const left = (this.props.saleEnd ?? 0) * 1000 - Date.now();
    // Wait one second longer, so that the sale has ended on the mall's clock, too.
    if (left > 0) this.after(left + 1000, () => this.whenSeen(() => this.checkout.renew()));
  }

  private async chooseAddress() {
    const book = pageStack.push<UserAddressModel>(<pages.AddressManagerPage isSelect />);
    const address = await book.closed;
    if (address) this.checkout.changeAddress(address);
  }

  /**
   * Closes the page. If an order was placed but not paid for, a toast tells the shopper to look for it in the order
   * list.
   */
  private leave() {
    if (this.checkout.isUnpaid && !this.payment.busy.value) this.tellOfOrder();
    this.route.close();
  }

  private tellOfOrder() {
    ZelvoBaseApp.showAndDismiss('normal', '订单已提交，请在“商城订单”中查看');
  }

  private async submit() {
    const outcome = await this.checkout.submit();
    if (!outcome) return;
    if (outcome.kind === 'refused') return this.tellRefusal(outcome.message);
    if (outcome.kind === 'passwordMissing')
      return ZelvoBaseApp.showAndDismiss('normal', '请输入余额支付密码');
    if (outcome.kind === 'addressMissing') {
      ZelvoBaseApp.showAndDismiss('normal', '请添加收货地址');
      return this.chooseAddress();
    }
    if (!this.route.isOpen) this.tellOfOrder();
    else if (outcome.kind === 'done') this.whenSeen(() => ordersInstead.open(this.route));
  }

  private tellRefusal(message: string) {
    if (!message || !this.isOnTop)
      return ZelvoBaseApp.showAndDismiss('error', message || '提交失败，稍后再试');
    const dialog = showDialog(
      <CommonDialog
        title={null}
        childWidget={<div class="m-3 line-clamp-3 text-center text-base">{message}</div>}
        positiveText="知道了"
        onPositivePressEvent={() => dialog.close()}
      />,
    );
  }

  private paymentEnded(isPaid: boolean) {
    if (isPaid && this.route.isOpen) this.whenSeen(() => ordersInstead.open(this.route));
    else if (isPaid) ZelvoBaseApp.showAndDismiss('success', '支付成功');
    else ZelvoBaseApp.showAndDismiss('normal', '取消支付');
  }

  build() {
    const { canBeOrdered } = this.order;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="订单确认" onLeadingTap={() => this.leave()} />}
        body={canBeOrdered && this.body()}
        bottomBar={
          canBeOrdered &&
          keyboardInset.value === 0 && (
            <CheckoutBar
              label="实付款："
              amount={`￥${this.order.amountToPay}`}
              submitText="提交订单"
              onSubmit={() => this.submit()}
            />
          )
        }
      />
    );
  }

  private body() {
    const { order, payment } = this;
    return (
      <ScrollView class="h-full">
        <LockedFields while={payment.busy} class="pb-2.5">
          <OrderAddressCell address={order.address} onTap={() => this.chooseAddress()} />
          {order.preview.stores.map((store, index) => (
            <StoreListView
              key={index}
              storeData={store}
              shipping={order.shipping[index]!}
              onShippingChosen={(shipping) => this.setState(() => (order.shipping[index] = shipping))}
            />
          ))}
          <MaterialOrderPayInfo order={order} />
        </LockedFields>
      </ScrollView>
    );
  }
}

function OrderAddressCell({ address, onTap }: { address?: UserAddressModel; onTap: () => void }) {
  const { consignee = '', mobile = '' } = address ?? {};
  return (
    <Tappable data-address onTap={onTap}>
      <ZelvoCardShapedContainer>
        <ZelvoRow class="min-h-[72px] py-3 pl-[15px]" isShowRightArrow>
          <AssetImage src={R.assetsImagesOrluneBlueLocation} class="mr-3 size-6" />
          <div class="min-w-0 grow">
            <div class="flex">
              <ZelvoText textColorType="title" fontSize={16} isBold maxLines={1}>
                {consignee}
              </ZelvoText>
              <ZelvoText class="whitespace-pre" textColorType="title" fontSize={16} isBold>
                {`  ${mobile}`}
              </ZelvoText>
            </div>
            <ZelvoText class="mt-1" fontSize={13} maxLines={1}>
              {address?.address}
            </ZelvoText>
          </div>
        </ZelvoRow>
      </ZelvoCardShapedContainer>
    </Tappable>
  );
}
