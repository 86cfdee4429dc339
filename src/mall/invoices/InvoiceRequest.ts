import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { type ToastType, ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { isObject, type JsonObject } from '@/models/json';
import { InvoiceDetailModel, type InvoiceRequestModel } from './InvoiceDetailModel';
import { InvoiceOrderModel } from './InvoiceOrderModel';
import { MyInvoiceTemplateModel } from './MyInvoiceTemplateModel';

/** The shopper's invoice headers, and the orders that can be invoiced with them. A toast explains what fails. */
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
    await this.ask('user/invoice/detail', { invoice_id: invoiceId });
    return this.answer(InvoiceDetailModel);
  }

  add(header: InvoiceRequestModel) {
    return this.ask('user/invoice/add', { ...header });
  }

  update(id: string, header: InvoiceRequestModel) {
    return this.ask('user/invoice/update', { ...header, id });
  }

  delete(id: string) {
    return this.ask('user/invoice/delete', { id });
  }

  /** Once it is applied for, the mall says what comes next. */
  async applyInvoiceForOrder(orderId: string, invoiceId: string) {
    await this.ask('order/invoice/add', { order_id: orderId, invoice_id: invoiceId }, 'normal');
    const data = this.getData();
    if (this.isSuccess() && isObject(data) && typeof data.msg === 'string')
      ZelvoBaseApp.showAndDismiss('normal', data.msg);
    return this.isSuccess();
  }

  private async ask(endpoint: string, data: JsonObject, toast: ToastType = 'error') {
    await this.setApiUrl(endpoint).setData(data).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss(toast, this.getErrInfo());
    return this.isSuccess();
  }
}
