import { BarterOrderRefreshEvent } from '@/barter/api/barterOrderRequests';
import { tellFailure } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { Results } from '@/common/changes/Results';
import { GoodsAddress } from '@/common/GoodsAddress';
import { LockedFields } from '@/common/LockedFields';
import { followUser } from '@/common/onOtherUser';
import { Payment } from '@/common/payment/Payment';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AppReturnEvent } from '@/core/appReturn';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { jsonText } from '@/models/json';
import { id, keys, lenientRecord, text } from '@/models/record';
import { pages } from '@/pages';
import { lazyViews, preload } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { BarterOrderCreateRequest } from '../api/barterOrderRequests';
import { LogoAppBar } from '../common/LogoAppBar';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { requestFailed } from '../common/requestFailed';
import { SplitLineWidget } from '../common/SplitLineWidget';
import { SwappedGoods, SwapTitle } from '../common/SwappedGoods';
import type { X } from '../models/BarterGoodsMyGoodsModel';
import { DeliveryAddress } from './DeliveryAddress';
import { ExchangeOffer } from './ExchangeOffer';
import { OfferForm } from './OfferForm';

const { SelectBarterGoodsPage } = lazyViews({
  SelectBarterGoodsPage: () => import('./SelectBarterGoodsPage'),
});

/** The product that the shopper wants, as described in the launch object. */
class WantedGoods extends lenientRecord({ goods_id: id, ...keys(text, 'shield_price title goods_img') }) {}

/** The form where the shopper offers an exchange for a product. */
export const InitiateExchangePage = view(() => new InitiateExchangePageState());

class InitiateExchangePageState extends ViewState {
  private address = new GoodsAddress(requestFailed);
  private offer = new ExchangeOffer();
  private isSent = false;
  private payment = new Payment(
    this,
    () => new BarterOrderRefreshEvent(undefined, this.wanted.goods_id),
    new Results('查看订单', (form) => pageStack.replace(form, <pages.MyBarterOrderPage />)),
  );

  private wanted = WantedGoods.fromJson(ZelvoBaseApp.getBaseMap().params);

  override initState() {
    this.redrawWith(this.address);
    follow(this, AppReturnEvent, this.address);
    followUser(this, this.address);
    this.address.reload();
  }

  override didMount() {
    preload(this, SelectBarterGoodsPage);
  }

  private async itemCallback() {
    const chosen = this.offer.userGoods
      ? undefined
      : await pageStack.push<X>(<SelectBarterGoodsPage />).closed;
    this.setState(() => (this.offer.userGoods = chosen));
  }

  private submitOrder = () =>
    this.payment.submit(jsonText(this.offer.parameters), async () => {
      const { wanted, offer } = this;
      const offered = offer.parameters;
      const address = this.address.value;
      const stillValid = this.address.asSeen();
      if (this.isSent) return;
      if (!wanted.goods_id) {
        ZelvoBaseApp.showAndDismiss('error', '未选择兑换商品');
        return;
      }
      if (!address) {
        if (await stillValid()) ZelvoBaseApp.showAndDismiss('error', '请设置收货地址');
        return;
      }
      const request = await this.payment.send(
        new BarterOrderCreateRequest({
          address_id: address.address_id,
          goods_id: wanted.goods_id,
          number: 1,
          ...offered,
        }),
        { stillValid },
      );
      if (!request) return;
      this.isSent = request.isSuccess();
      if (this.isSent) this.leave();
      else tellFailure(request, requestFailed);
    });

  /**
   * Closes the page after a delay, so that the shopper can read the toast. If no other page is open, the module closes
   * too.
   */
  private leave() {
    ZelvoBaseApp.showAndDismiss('success', '下单成功');
    this.after(1200, () => this.route.close());
  }

  build() {
    const { title, goods_img, shield_price } = this.wanted;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<LogoAppBar />}
        body={
          <ScrollView class="h-full">
            <LockedFields while={this.payment.busy} class="flex flex-col gap-2.5 py-2.5">
              <DeliveryAddress address={this.address.value} />
              <div class="bg-WhiteColor">
                <SwapTitle text="换入" />
                <SplitLineWidget />
                <SwappedGoods picture={goods_img} name={title} price={shield_price || undefined} />
              </div>
              <OfferForm
                offer={this.offer}
                wantedPrice={shield_price}
                onGoodsTap={() => this.itemCallback()}
              />
            </LockedFields>
          </ScrollView>
        }
        bottomBar={<RoundColorBtnWidget text="发起易物" onTap={this.submitOrder} />}
      />
    );
  }
}
