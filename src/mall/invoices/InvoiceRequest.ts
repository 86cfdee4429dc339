import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { isObject, type JsonObject } from '@/models/json';
import { InvoiceDetailModel, type InvoiceRequestModel } from './InvoiceDetailModel';
import { InvoiceOrderModel } from './InvoiceOrderModel';
import { MyInvoiceTemplateModel } from './MyInvoiceTemplateModel';

/** The shopper's invoice headers, and the orders that can be invoiced with them. */
export class InvoiceRequest extends ZelvoBaseRequest {
  endpoint = 'order/invoice/list';

  async getOrderList(pageNum: number) {
    await this.ask('order/invoice/list', { page: pageNum });
    return this.answerList(InvoiceOrderModel);
  }

  async getMyInvoiceList(pageNum: number) {
    await this.ask('invoice/list', { page: pageNum, size: 20 });
    return this.answerList(MyInvoiceTemplateModel);
  }

  async getInvoiceDetail(invoiceId: string) {
    await this.setApiUrl('user/invoice/detail').setData({ invoice_id: invoiceId }).handle();
    return this.answer(InvoiceDetailModel);
  }

  add(header: InvoiceRequestModel) {
    return this.ask('user/invoice/add', { ...header });
  }

  update(id: string, header: InvoiceRequestModel) {
    return this.ask('user/invoice/update', { ...header, id });
  }

  async delete(id: string) {
    await this.setApiUrl('user/invoice/delete').setData({ id }).handle();
    return this.isSuccess();
  }

  /** The mall says how it went, whether it takes the application or not. */
  async applyInvoiceForOrder(orderId: string, invoiceId: string) {
    await this.setApiUrl('order/invoice/add').setData({ order_id: orderId, invoice_id: invoiceId }).handle();
    const data = this.getData();
    if (isObject(data) && typeof data.msg === 'string') ZelvoBaseApp.showAndDismiss('normal', data.msg);
    return this.isSuccess();
  }

  /** Sends it and shows why it failed, if it did. */
  private async ask(endpoint: string, data: JsonObject) {
    await this.setApiUrl(endpoint).setData(data).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss('error', this.getErrInfo());
    return this.isSuccess();
  }
}
