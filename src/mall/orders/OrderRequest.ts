import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { CheckoutAnswer } from '@/mall/checkout/SubmitMaterialOrderModel';
import { MaterialOrderModel } from './MaterialOrderModel';

interface OrderQuery {
  /** The number of a tab, "0" for all orders. */
  status?: string;
  keywords?: string;
  page?: number;
}

/** The shopper's orders. Nothing, or false, comes back after a failure; a toast explains it, except for the list. */
export class OrderRequest extends ZelvoBaseRequest {
  endpoint = 'user/order/list';

  async getOrderList(query: OrderQuery) {
    await this.setApiUrl('user/order/list')
      .setData({ type: '0', size: 10, ...query })
      .handle();
    return this.answerList(MaterialOrderModel);
  }

  cancelOrder(id: string) {
    return this.change('cancel', id);
  }

  /** The shopper has received the goods. */
  confirm(id: string) {
    return this.change('confirm', id);
  }

  /** The checkout preview with which an unpaid order is paid. */
  async orderPay(order_id: string, { addressId, sec_id }: { addressId?: string; sec_id?: string } = {}) {
    await this.setApiUrl('flow/order/index').setData({ order_id, address_id: addressId, sec_id }).handle();
    const preview = this.answer(CheckoutAnswer)?.data;
    if (!preview) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return preview;
  }

  private async change(action: string, id: string) {
    await this.setApiUrl(`user/order/${action}`).setData({ id }).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return this.isSuccess();
  }
}
