import { askFor, askForList, call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import type { JsonObject } from '@/models/json';
import { required, strictRecord } from '@/models/record';
import {
  AfterSaleApplyInfoModel,
  AfterSaleApplyModel,
  AfterSaleApplyStatusModel,
  AfterSaleReasonModel,
  type AfterSaleType,
} from './afterSaleModels';

/** Fired when an application for a refund or return has changed. `retId` is the id of the application. */
export class AfterSaleRefreshEvent {
  constructor(readonly retId?: string) {}
}

class StatusAnswer extends strictRecord({ data: required(AfterSaleApplyStatusModel) }) {}
class InfoAnswer extends strictRecord({ data: required(AfterSaleApplyInfoModel) }) {}
class ApplicationAnswer extends strictRecord({ data: required(AfterSaleApplyModel) }) {}

/** An application for a refund or return, as it is sent to the mall. */
interface AfterSaleApplication {
  orderid: string;
  goods_id: string;
  reason_id: string;
  remark: string;
  /** The URLs of the attached photos, joined with commas. */
  imgurl: string;
}

/** The shipping details of returned goods. */
interface ReturnParcel {
  shipping_name: string;
  invoice_no: string;
  mobile_phone: string;
  img: string;
  remark: string;
}

const toast = 'error';

/** Requests about refunds and returns. If a request fails, a toast appears and the method returns undefined. */
export class AfterSaleRequest {
  async afterSaleStatus(order_id: string, goods_id: string) {
    const data = { order_id, goods_id };
    return (await askFor(StatusAnswer, 'order/aftersale/status', data, { toast, quiet: true }))?.data;
  }

  async afterSaleAppleyInfo(order_id: string, goods_id: string, type: AfterSaleType) {
    const data = { type: type === 'refund' ? '3' : '1', order_id, goods_id };
    return (await askFor(InfoAnswer, 'order/return', data))?.data;
  }

  getReasonList(orderid: string, type: AfterSaleType) {
    const data = { orderid, type: type === 'refund' ? '1' : '2' };
    return askForList(AfterSaleReasonModel, 'order/aftersale/reason', data, { toast, quiet: true });
  }

  /** Applies for a refund without a return. */
  refund(application: AfterSaleApplication, results: Results) {
    return this.create({ ...application, cargo_status: '0', return_type: 3 }, results);
  }

  /** Applies for a return with a refund. */
  returnGoods(application: AfterSaleApplication, results: Results) {
    return this.create({ ...application, cargo_status: '1', return_type: '1' }, results);
  }

  private create(data: AfterSaleApplication & JsonObject, results: Results) {
    const thing = new OrderListRefreshEvent(data.orderid, data.goods_id);
    const also = [new AfterSaleRefreshEvent()];
    return change(thing, call('order/aftersale/create', data), { toast, also, results });
  }

  async getAfterSaleApplyDetail(order_id: string, goods_id: string) {
    const data = { order_id, goods_id };
    return (await askFor(ApplicationAnswer, 'order/aftersale/detail', data, { toast }))?.data;
  }

  cancelApply(order_id: string, ret_id: string) {
    const thing = new OrderListRefreshEvent(order_id, ret_id);
    const also = [new AfterSaleRefreshEvent(ret_id)];
    const request = call('order/aftersale/cancel', { order_id, ret_id });
    return change(thing, request, { toast, also, results: new Results('查看订单'), isHarmless: true });
  }

  information(ret_id: string, parcel: ReturnParcel) {
    const request = call('order/aftersale/information', { ret_id, ...parcel });
    const results = new Results('查看售后详情');
    return change(new AfterSaleRefreshEvent(ret_id), request, { toast, results, isHarmless: true });
  }
}
