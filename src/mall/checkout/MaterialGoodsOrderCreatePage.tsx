import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { CommonDialog } from '@/common/CommonDialog';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import type { UserAddressModel } from '@/mall/addresses/UserAddressModel';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { keyboardInset } from '@/toolkit/keyboardInset';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { showAlert } from '@/toolkit/showAlert';
import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';
import { StatefulView, ViewState } from '@/toolkit/view';
import { Checkout, type CheckoutProps, type Outcome } from './Checkout';
import { CheckoutBar } from './CheckoutBar';
import { MaterialOrderPayInfo } from './MaterialOrderPayInfo';
import { StoreListView } from './StoreListView';

/** Shows an order as the mall computed it, for the shopper to confirm and pay. */
export class MaterialGoodsOrderCreatePage extends StatefulView<CheckoutProps> {
  createState() {
    return new MaterialGoodsOrderCreatePageState();
  }
}

class MaterialGoodsOrderCreatePageState extends ViewState<MaterialGoodsOrderCreatePage> {
  private checkout!: Checkout;

  private get order() {
    return this.checkout.order;
  }

  override initState() {
    this.checkout = new Checkout(this.props);
    this.own(this.checkout.busy.listen(() => this.setState()));
    this.own(keyboardInset.listen(() => this.setState()));
    this.listen(PayStatusModel, ({ isPaid }) => this.paymentEnded(isPaid));
    this.checkShipping();
  }

  private checkShipping() {
    const { noShippingShopNames } = this.order;
    if (noShippingShopNames.length === 0) return;
    this.after(1000, () =>
      showAlert({
        title: '提示',
        message: `${noShippingShopNames.join('、')}店铺没有设置配送信息，暂不支持购买`,
        buttons: [{ text: '确认', onTap: () => this.route.close() }],
      }),
    );
  }

  private async chooseAddress() {
    const book = pageStack.push<UserAddressModel>(<pages.AddressManagerPage isSelect />);
    const address = await book.closed;
    if (!address) return;
    await this.checkout.changeAddress(address);
    if (this.mounted) this.checkShipping();
  }

  private async submit() {
    const outcome = await this.checkout.submit();
    if (outcome && this.route.isOpen) this.follow(outcome);
  }

  private follow(outcome: Outcome) {
    if (outcome.kind === 'done') {
      ZelvoEventBus.eventBus.fire(new OrderListRefreshEvent());
      this.showOrders();
    } else if (outcome.kind === 'passwordMissing') {
      ZelvoBaseApp.showAndDismiss('normal', '请输入余额支付密码');
    } else if (outcome.kind === 'noPayPassword') {
      showAlert({
        title: '提示',
        message: outcome.message,
        buttons: [
          { text: '取消' },
          { text: '去设置', onTap: () => pageStack.push(<pages.SetUpPawPage type="pay" />) },
        ],
      });
    } else if (outcome.message) {
      const dialog = showDialog(
        <CommonDialog
          title={null}
          childWidget={<Refusal message={outcome.message} onTap={() => dialog.close()} />}
        />,
      );
    } else ZelvoBaseApp.showAndDismiss('error', '提交失败，稍后再试');
  }

  private paymentEnded(isPaid: boolean) {
    console.log(`支付状态:${isPaid}`);
    if (isPaid) this.showOrders();
    else ZelvoBaseApp.showAndDismiss('normal', '取消支付');
  }

  private showOrders() {
    if (!this.route.isOpen) return;
    pageStack.replace(this.route, <pages.ZelvoMyOrderListPage />, { name: 'materialOrderPage' });
  }

  build() {
    const canBeOrdered = this.order.noShippingShopNames.length === 0;
    return (
      <ZelvoScaffold
        class="bg-CommonBGColor"
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="订单确认" />}
        body={canBeOrdered && this.body()}
      />
    );
  }

  private body() {
    const { order, checkout } = this;
    return (
      <div class="flex h-full flex-col">
        <ScrollView class="grow">
          <div class="pb-2.5" inert={checkout.busy.value}>
            <OrderAddressCell address={order.address} onTap={() => this.chooseAddress()} />
            {order.preview.stores.map((store, index) => (
              <StoreListView
                key={index}
                storeData={store}
                shipping={order.shipping[index]!}
                onShippingChosen={(shipping) =>
                  this.setState(() => {
                    order.shipping[index] = shipping;
                  })
                }
              />
            ))}
            <MaterialOrderPayInfo order={order} />
          </div>
        </ScrollView>
        {keyboardInset.value === 0 && (
          <CheckoutBar
            label="实付款："
            amount={`￥${order.amountToPay}`}
            submitText="提交订单"
            onSubmit={() => this.submit()}
          />
        )}
      </div>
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
            <ZelvoText class="whitespace-pre" textColorType="title" fontSize={16} isBold maxLines={1}>
              {`${consignee}  ${mobile}`.trim()}
            </ZelvoText>
            <ZelvoText class="mt-1" fontSize={13} maxLines={1}>
              {address?.address}
            </ZelvoText>
          </div>
        </ZelvoRow>
      </ZelvoCardShapedContainer>
    </Tappable>
  );
}

function Refusal({ message, onTap }: { message: string; onTap: () => void }) {
  return (
    <div class="text-center text-base">
      <div class="mx-2 my-3 line-clamp-3">{message}</div>
      <Tappable class="px-6 py-3 text-TextRedColor active:opacity-60" onTap={onTap}>
        知道了
      </Tappable>
    </div>
  );
}
