import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ask, askFor, askForList } from '@/common/ask';
import { InvoiceRefreshEvent } from '@/core/events/InvoiceRefreshEvent';
import { OrderInvoicedEvent } from '@/core/events/OrderInvoicedEvent';
import { isObject } from '@/models/json';
import { InvoiceDetailModel, type InvoiceRequestModel } from './InvoiceDetailModel';
import { InvoiceOrderModel } from './InvoiceOrderModel';
import { MyInvoiceTemplateModel } from './MyInvoiceTemplateModel';

const toast = 'error';

/** The shopper's invoice headers, and the orders that can be invoiced with them. A toast explains what fails. */
export class InvoiceRequest {
  getOrderList(pageNum: number) {
    return askForList(InvoiceOrderModel, 'order/invoice/list', { page: pageNum }, { toast });
  }

  getMyInvoiceList(pageNum: number) {
    return askForList(MyInvoiceTemplateModel, 'invoice/list', { page: pageNum, size: 20 }, { toast });
  }

  getInvoiceDetail(invoiceId: string) {
    return askFor(InvoiceDetailModel, 'user/invoice/detail', { invoice_id: invoiceId }, { toast });
  }

  add(header: InvoiceRequestModel) {
    return ask('user/invoice/add', { ...header }, { toast, event: new InvoiceRefreshEvent() });
  }

  update(id: string, header: InvoiceRequestModel) {
    return ask('user/invoice/update', { ...header, id }, { toast, event: new InvoiceRefreshEvent() });
  }

  delete(id: string) {
    return ask('user/invoice/delete', { id }, { toast, event: new InvoiceRefreshEvent() });
  }

  /** Once it is applied for, the mall says what comes next. */
  async applyInvoiceForOrder(orderId: string, invoiceId: string) {
    const event = new OrderInvoicedEvent(orderId);
    const request = await ask('order/invoice/add', { order_id: orderId, invoice_id: invoiceId }, { event });
    const data = request?.getData();
    if (isObject(data) && typeof data.msg === 'string') ZelvoBaseApp.showAndDismiss('normal', data.msg);
    return !!request;
  }
}
