import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoPriceUtil } from '@/kit/ZelvoPriceUtil';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { CartDeleteRequest } from '@/mall/cart/cartRequests';
import { type Id, isObject } from '@/models/json';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ViewState, view } from '@/toolkit/view';
import { CheckoutBar } from './CheckoutBar';
import { FlowDoneRequest } from './FlowDoneRequest';

interface SubmitOrderProps {
  /** The cart lines to order. Without them, the launch object's "params" say what is ordered. */
  recId?: string;
  addressId?: Id;
  isBuyNow?: boolean;
}

/**
 * What native apps still find under "submit_order". It offers no way of buying to choose from, so nobody gets past
 * its button; orders are confirmed on `MaterialGoodsOrderCreatePage`. Closes with whether an order was placed.
 */
export const ZelvoSubmitOrderPage = view(() => new SubmitOrderPageState());

class SubmitOrderPageState extends ViewState<SubmitOrderProps> {
  /** -1: none is chosen. */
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

  submit = oneAtATime(async () => {
    if (this.purchaseMethod === -1) ZelvoBaseApp.showAndDismiss('error', '未选择购买方式');
    else await this.requestFlowDone();
  });

  private async requestFlowDone() {
    const { recId, addressId } = this.order;
    const request = new FlowDoneRequest({
      rec_id: recId,
      address_id: addressId,
      need_inv: 0,
      shield_type: 0,
    });
    await ZelvoBaseApp.whileLoading(request.handle());
    if (request.isSuccess()) this.hasFlowDone = true;
    else ZelvoBaseApp.showAndDismiss('normal', '请求失败');
  }

  /** Leaves the page; with `cartClear`, goods that were to be bought at once don't stay in the cart. */
  async popToRemoveSpikeGoodsFromCart({ cartClear = false } = {}) {
    const { recId, isBuyNow } = this.order;
    if (isBuyNow && cartClear) await new CartDeleteRequest({ rec_id: recId }).handle();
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
            onSubmit={this.submit}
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
