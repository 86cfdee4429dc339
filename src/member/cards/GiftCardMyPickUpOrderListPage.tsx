import { change } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { ViewState, view } from '@/toolkit/view';
import { GiftcardOrderEvent } from './cardEvents';
import { GiftcardOrderAffirmReceivedRequest } from './cardRequests';
import { GiftCardMyPickUpOrderListCellView } from './GiftCardMyPickUpOrderListCellView';
import type { GiftcardOrderListModel } from './GiftcardOrderListModel';
import { GiftcardOrderListRequest } from './GiftcardOrderListRequest';

/** The list of orders that the shopper has placed with gift cards. */
export const GiftCardMyPickUpOrderListPage = view(() => new PickUpOrderListPageState());

class PickUpOrderListPageState extends ViewState {
  private orders = mallList(() => new GiftcardOrderListRequest({ token: ZelvoBaseApp.getToken() }), {
    id: (order) => order.order_id,
    covers: 'everyPage',
    failure: '请求失败',
  });

  override initState() {
    follow(this, GiftcardOrderEvent, this.orders);
    this.orders.reload();
  }

  private async affirmReceived({ order_id }: GiftcardOrderListModel) {
    const request = new GiftcardOrderAffirmReceivedRequest({
      token: ZelvoBaseApp.getToken(),
      order_id: String(order_id),
    });
    const isDone = await change(new GiftcardOrderEvent(undefined, order_id), request, {
      failure: '请求失败',
      letsTaps: true,
    });
    if (isDone) ZelvoBaseApp.showAndDismiss('normal', S.pickup_succeed);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.gift_card_my_pickup_orders} />}
        body={
          <RowsView
            class="h-full"
            list={this.orders}
            footer={listMoreFooter}
            row={(order) => (
              <GiftCardMyPickUpOrderListCellView
                key={order.order_id}
                giftCardOrderListModel={order}
                onSucceed={() => withLogin(() => this.affirmReceived(order))}
              />
            )}
            empty={<ZelvoNoDataView text={S.no_order} onTap={() => this.orders.reload()} />}
          />
        }
      />
    );
  }
}
