import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { MaterialOrderModel, type OrderStatusType } from './MaterialOrderModel';

/** The tabs of the order list, from left to right. `status` is the value that the mall expects in requests. */
export const orderTabs = [
  { type: 'all', status: '0', label: () => S.order_all },
  { type: 'awaitPay', status: '1', label: () => S.order_await_pay },
  { type: 'awaitShip', status: '2', label: () => S.order_await_ship },
  { type: 'shipped', status: '3', label: () => S.order_shipped },
  { type: 'finished', status: '4', label: () => S.profile_finished },
  { type: 'returnGoods', status: '5', label: () => S.order_refund },
] as const satisfies { type: OrderStatusType; status: string; label: () => string }[];

export type OrderListType = (typeof orderTabs)[number]['type'];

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
      const { status } = orderTabs.find((tab) => tab.type === type)!;
      return new OrderListRequest({ status, keywords: searched });
    },
    { id: (order) => order.order_id, covers: 'everyPage', failure: S.no_data },
  );
