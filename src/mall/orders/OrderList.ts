import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { MaterialOrderModel, type OrderStatusType } from './MaterialOrderModel';

/** The order statuses that have a tab, from left to right. Requests send the index of a status in this array. */
export const orderListTypes = [
  'all',
  'awaitPay',
  'awaitShip',
  'shipped',
  'finished',
  'returnGoods',
] as const satisfies OrderStatusType[];

export type OrderListType = (typeof orderListTypes)[number];

class OrderListRequest extends ZelvoPagedRequest<MaterialOrderModel, Params<'status' | 'keywords'>> {
  endpoint = 'user/order/list';
  protected model = MaterialOrderModel;

  protected override pageParameters(page: number) {
    return { type: '0', size: this.pageSize, page };
  }

  /** Assumes that another page follows if this page is full, because the mall doesn't send the number of pages. */
  protected override hasMore(orders: MaterialOrderModel[]) {
    return orders.length === this.pageSize;
  }
}

export type OrderList = PagedList<MaterialOrderModel>;

/**
 * Returns the list of the shopper's orders with the given status. For a search, `keywords` returns the current search
 * text. While the search text is empty, the list is empty too.
 */
export const orderList = (type: OrderListType, keywords?: () => string): OrderList =>
  mallList(
    () => {
      const searched = keywords?.();
      if (searched === '') return undefined;
      return new OrderListRequest({ status: String(orderListTypes.indexOf(type)), keywords: searched });
    },
    { id: (order) => order.order_id, covers: 'everyPage', failure: S.no_data },
  );
