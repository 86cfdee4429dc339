import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoPrint } from '@/core/ZelvoPrint';
import { S } from '@/texts/S';
import { PagedList } from '@/toolkit/PagedList';
import type { MaterialOrderModel, OrderStatusType } from './MaterialOrderModel';
import { OrderRequest } from './OrderRequest';

/** What the lists are divided by, in the order of the tabs. The mall knows each by its place. */
export const orderListTypes = [
  'all',
  'awaitPay',
  'awaitShip',
  'shipped',
  'finished',
  'returnGoods',
] as const satisfies OrderStatusType[];

export type OrderListType = (typeof orderListTypes)[number];

const pageSize = 10;

/** The shopper's orders of one status; in a search, those among them that match its keywords. */
export class OrderList extends PagedList<MaterialOrderModel> {
  private keywords?: string;

  constructor(
    private type: OrderListType,
    private isSearch = false,
  ) {
    super((page) => this.getData(page));
  }

  /** Starts anew with other keywords, or with none. */
  refreshData(keywords?: string) {
    ZelvoPrint.log('_keywords');
    ZelvoPrint.log(keywords);
    this.keywords = keywords;
    return this.reload();
  }

  private async getData(page: number) {
    const { keywords, isSearch } = this;
    if (isSearch && !keywords) return { items: [], more: false };
    const status = String(orderListTypes.indexOf(this.type));
    const request = new OrderRequest().getOrderList({ status, keywords, page });
    const orders = await ZelvoBaseApp.whileLoading(request);
    if (!orders) ZelvoBaseApp.showAndDismiss('normal', S.no_data);
    return orders && { items: orders, more: orders.length === pageSize };
  }
}
