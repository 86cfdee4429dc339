import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { MaterialOrderModel, type OrderStatusType } from './MaterialOrderModel';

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

class OrderListRequest extends ZelvoPagedRequest<MaterialOrderModel, Params<'status' | 'keywords'>> {
  endpoint = 'user/order/list';
  protected model = MaterialOrderModel;

  protected override pageParameters(page: number) {
    return { type: '0', size: this.pageSize, page };
  }

  /** The mall doesn't say. */
  protected override hasMore(orders: MaterialOrderModel[]) {
    return orders.length === this.pageSize;
  }
}

export type OrderList = PagedList<MaterialOrderModel>;

/** The shopper's orders of one status. A search asks for its keywords each time, and for nothing without them. */
export const orderList = (type: OrderListType, keywords?: () => string): OrderList =>
  mallList(
    () => {
      const searched = keywords?.();
      if (searched === '') return undefined;
      return new OrderListRequest({ status: String(orderListTypes.indexOf(type)), keywords: searched });
    },
    { id: (order) => order.order_id, covers: 'everyPage', failure: S.no_data },
  );
