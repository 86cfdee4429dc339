import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { type ToastType, ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import type { JsonObject } from '@/models/json';
import { required, strictRecord } from '@/models/record';
import {
  AfterSaleApplyInfoModel,
  AfterSaleApplyModel,
  AfterSaleApplyStatusModel,
  AfterSaleReasonModel,
  type AfterSaleType,
} from './afterSaleModels';

class StatusAnswer extends strictRecord({ data: required(AfterSaleApplyStatusModel) }) {}
class InfoAnswer extends strictRecord({ data: required(AfterSaleApplyInfoModel) }) {}
class ApplicationAnswer extends strictRecord({ data: required(AfterSaleApplyModel) }) {}

/** What the shopper asks for. */
export interface AfterSaleApplication {
  orderid: string;
  goods_id: string;
  reason_id: string;
  remark: string;
  /** The addresses of the proof photos, joined with commas. */
  imgurl: string;
}

/** How the goods were sent back. */
export interface ReturnParcel {
  shipping_name: string;
  invoice_no: string;
  mobile_phone: string;
  img: string;
  remark: string;
}

/** Refunds and returns. Nothing, or false, comes back after a failure, which a toast explains. */
export class AfterSaleRequest extends ZelvoBaseRequest {
  endpoint = 'order/aftersale/status';

  async afterSaleStatus(order_id: string, goods_id: string) {
    await this.ask('order/aftersale/status', { order_id, goods_id });
    return this.answer(StatusAnswer)?.data;
  }

  async afterSaleAppleyInfo(order_id: string, goods_id: string, type: AfterSaleType) {
    await this.ask('order/return', { type: type === 'refund' ? '3' : '1', order_id, goods_id }, 'normal');
    return this.answer(InfoAnswer)?.data;
  }

  async getReasonList(orderid: string, type: AfterSaleType) {
    await this.ask('order/aftersale/reason', { orderid, type: type === 'refund' ? '1' : '2' });
    return this.answerList(AfterSaleReasonModel);
  }

  /** Asks for the money alone. */
  refund(application: AfterSaleApplication) {
    return this.ask('order/aftersale/create', { ...application, cargo_status: '0', return_type: 3 });
  }

  /** Asks for the money and sends the goods back. */
  returnGoods(application: AfterSaleApplication) {
    return this.ask('order/aftersale/create', { ...application, cargo_status: '1', return_type: '1' });
  }

  async getAfterSaleApplyDetail(order_id: string, goods_id: string) {
    await this.ask('order/aftersale/detail', { order_id, goods_id });
    return this.answer(ApplicationAnswer)?.data;
  }

  cancelApply(order_id: string, ret_id: string) {
    return this.ask('order/aftersale/cancel', { order_id, ret_id });
  }

  information(ret_id: string, parcel: ReturnParcel) {
    return this.ask('order/aftersale/information', { ret_id, ...parcel });
  }

  private async ask(endpoint: string, data: JsonObject, toast: ToastType = 'error') {
    await this.setApiUrl(endpoint).setData(data).handle();
    if (!this.isSuccess()) ZelvoBaseApp.showAndDismiss(toast, this.getErrInfo());
    return this.isSuccess();
  }
}
