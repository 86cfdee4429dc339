import { askFor, askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { allSent, save } from '@/common/changes/save';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { type Id, isObject } from '@/models/json';
import { InvoiceDetailModel, type InvoiceRequestModel } from './InvoiceDetailModel';
import { InvoiceOrderModel } from './InvoiceOrderModel';
import { MyInvoiceTemplateModel } from './MyInvoiceTemplateModel';

/** Fired when the shopper has requested an invoice for an order. Each order can be invoiced only once. */
export class OrderInvoicedEvent {
  constructor(readonly orderId: string) {}
}

/** Fired when billing details have changed. `header` is their id or, if they are new, the company's tax number. */
export class InvoiceRefreshEvent {
  constructor(readonly header?: Id | string) {}
}

const toast = 'error';

/** Requests about billing details and about orders that can be invoiced. After a failure they show a toast. */
export class InvoiceRequest {
  getOrderList(pageNum: number) {
    return askForList(InvoiceOrderModel, 'order/invoice/list', { page: pageNum }, { toast });
  }

  getMyInvoiceList(pageNum: number) {
    return askForList(MyInvoiceTemplateModel, 'invoice/list', { page: pageNum, size: 20 }, { toast });
  }

  async getInvoiceDetail(invoiceId: string) {
    await allSent();
    return askFor(InvoiceDetailModel, 'user/invoice/detail', { invoice_id: invoiceId }, { toast });
  }

  add(header: InvoiceRequestModel) {
    const request = call('user/invoice/add', { ...header });
    const results = new Results('查看发票抬头');
    return change(new InvoiceRefreshEvent(header.tax_id), request, { toast, results, isHarmless: true });
  }

  update(id: string, header: InvoiceRequestModel) {
    return save(new InvoiceRefreshEvent(id), call('user/invoice/update', { ...header, id }), { toast });
  }

  delete(id: string) {
    return change(new InvoiceRefreshEvent(id), call('user/invoice/delete', { id }), {
      toast,
      letsTaps: true,
    });
  }

  /** Requests an invoice for an order. After a success, a toast shows the mall's message. */
  async applyInvoiceForOrder(orderId: string, invoiceId: string) {
    const application = call('order/invoice/add', { order_id: orderId, invoice_id: invoiceId });
    const results = new Results('查看可开票订单');
    const request = await change(new OrderInvoicedEvent(orderId), application, { results });
    const data = request?.getData();
    if (isObject(data) && typeof data.msg === 'string') ZelvoBaseApp.showAndDismiss('normal', data.msg);
  }
}
