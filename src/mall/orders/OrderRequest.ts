import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import type { JsonObject } from '@/models/json';
import { MaterialOrderModel } from './MaterialOrderModel';

interface OrderQuery {
  /** The number of a tab, "0" for all orders. */
  status?: string;
  keywords?: string;
  page?: number;
}

/** The shopper's orders. Nothing, or false, comes back after a failure; why a change failed is shown in a toast. */
export class OrderRequest extends ZelvoBaseRequest {
  endpoint = 'user/order/list';

  async getOrderList(query: OrderQuery) {
    await this.setApiUrl('user/order/list')
      .setData({ type: '0', size: 10, ...query })
      .handle();
    return this.answerList(MaterialOrderModel);
  }

  cancelOrder(id: string) {
    return this.ask('user/order/cancel', { id });
  }

  /** The shopper has received the goods. */
  confirm(id: string) {
    return this.ask('user/order/confirm', { id });
  }

  /** The checkout preview with which an unpaid order is paid. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: string } = {}) {
    await this.ask('flow/order/index', { order_id, address_id: addressId, sec_id });
    return this.answer(CheckoutAnswer)?.data;
  }

  private async ask(endpoint: string, data: JsonObject) {
    await this.setApiUrl(endpoint).setData(data).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return this.isSuccess();
  }
}
