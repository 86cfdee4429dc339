import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { MaterialOrderModel, type OrderStatusType } from './MaterialOrderModel';

/** The statuses that have a tab, in this order. Requests name a status by its index here. */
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

  /** Assumes that there is another page if this one is full: the mall doesn't say. */
  protected override hasMore(orders: MaterialOrderModel[]) {
    return orders.length === this.pageSize;
  }
}

export type OrderList = PagedList<MaterialOrderModel>;

/**
 * Returns the list of the shopper's orders with one status. In a search, `keywords` is called before each request, and
 * the list stays empty as long as it returns an empty text.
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
