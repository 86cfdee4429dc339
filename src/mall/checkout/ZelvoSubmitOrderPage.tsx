import { change } from '@/common/changes/change';
import { save } from '@/common/changes/save';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { CartDeleteRequest, OLAddShopCartSuccess } from '@/mall/cart/cartRequests';
import { type Id, isObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { ViewState, view } from '@/toolkit/view';
import { CheckoutBar } from './CheckoutBar';
import { FlowDoneRequest } from './FlowDoneRequest';
import { ordersInstead } from './ordersInstead';

interface SubmitOrderProps {
  /**
   * The ids of the cart lines to order, joined with commas. If they are missing, the page reads all three values from
   * the launch object's "params".
   */
  recId?: string;
  addressId?: Id;
  isBuyNow?: boolean;
}

/**
 * An old checkout page, kept for versions of the app that still open the route "submit_order". It can't place an order:
 * its submit button only shows an error. The current checkout page is `MaterialGoodsOrderCreatePage`.
 */
export const ZelvoSubmitOrderPage = view(() => new SubmitOrderPageState());

class SubmitOrderPageState extends ViewState<SubmitOrderProps> {
  /** -1 means that nothing is chosen. The page offers no choice, so only the test changes this value. */
  purchaseMethod = -1;
  private order: SubmitOrderProps = {};
  private hasFlowDone = false;

  override initState() {
    this.order = this.props.recId ? this.props : orderFromLaunch();
    this.route.backGuard = () => {
      this.popToRemoveSpikeGoodsFromCart();
      return true;
    };
  }

  async submit() {
    if (this.purchaseMethod === -1) ZelvoBaseApp.showAndDismiss('error', '未选择购买方式');
    else if (await this.requestFlowDone()) this.hasFlowDone = true;
  }

  private requestFlowDone() {
    const { recId: rec_id, addressId: address_id } = this.order;
    return change(
      new OrderListRefreshEvent(undefined, `cart ${rec_id}`),
      new FlowDoneRequest({ rec_id, address_id, need_inv: 0, shield_type: 0 }),
      { failure: '请求失败', results: ordersInstead },
    );
  }

  /**
   * Closes the page. For a Buy Now order with `cartClear`, first deletes the ordered lines from the cart. On this page,
   * Buy Now orders consist of cart lines, too.
   */
  async popToRemoveSpikeGoodsFromCart({ cartClear = false } = {}) {
    const { recId, isBuyNow } = this.order;
    if (isBuyNow && cartClear)
      await save(new OLAddShopCartSuccess(), new CartDeleteRequest({ rec_id: recId }), { failure: null });
    this.route.close(this.hasFlowDone);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar titleString={S.fill_order} onLeadingTap={() => this.popToRemoveSpikeGoodsFromCart()} />
        }
        bottomBar={
          <CheckoutBar
            amount={ZelvoPriceUtil.getPriceWithDouble(0, { unitFirst: S.amount_unit })}
            submitText={S.submit_order_goodscount('0')}
            onSubmit={() => this.submit()}
          />
        }
      />
    );
  }
}

function orderFromLaunch(): SubmitOrderProps {
  const { params } = ZelvoBaseApp.getBaseMap();
  if (!isObject(params)) return {};
  return {
    recId: parse.parseString(params.rec_id),
    addressId: parse.parseId(params.address_id),
    isBuyNow: parse.parseBool(params.isBuyNow),
  };
}
