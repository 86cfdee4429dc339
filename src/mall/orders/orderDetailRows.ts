import { ZelvoDateTimeFormatUtil } from '@/kit/ZelvoDateTimeFormatUtil';
import { S } from '@/texts/S';
import type { MaterialOrderDetailModel } from './MaterialOrderDetailModel';
import type { OrderStatusType } from './MaterialOrderModel';

export interface ZelvoNormalListCellModel {
  title: string;
  value?: string;
  tag?: 'copy';
}

/** Returns the rows with the order's amounts. */
export function priceRows(order: MaterialOrderDetailModel, status: OrderStatusType) {
  const { goods_amount_formated, shipping_fee_formated, goods_total_amount, surplus } = order;
  const rows = [
    { title: '商品金额', value: goods_amount_formated },
    { title: '运费', value: shipping_fee_formated },
  ];
  if (status === 'awaitPay' || status === 'paying')
    rows.push({ title: '合计金额', value: amount('￥', goods_total_amount) });
  else
    rows.push(
      { title: '消费金支付', value: amount('¥', surplus) },
      { title: '实付金额', value: order.total_amount_formated },
    );
  return rows.filter(hasValue);
}

/** Returns the rows with the order number, the tracking number and the times. Rows tagged "copy" get a copy button. */
export function informationRows(order: MaterialOrderDetailModel) {
  const payTime = order.pay_time
    ? ZelvoDateTimeFormatUtil.formattedTime(new Date(order.pay_time * 1000), 'yyyyMMddHHmm')
    : '';
  const rows: ZelvoNormalListCellModel[] = [
    { title: S.detail_detail_sn, value: order.order_sn, tag: 'copy' },
    { title: S.detail_detail_time, value: order.add_time },
    { title: S.order_detail_deliveryType, value: order.shipping_name },
    { title: S.order_detail_payTime, value: payTime },
    { title: '快递单号', value: order.invoice_no, tag: 'copy' },
  ];
  return rows.filter(hasValue);
}

const amount = (sign: string, value?: string) => value && sign + value;

const hasValue = ({ value }: ZelvoNormalListCellModel) => !!value && value !== S.order_detail_no;
