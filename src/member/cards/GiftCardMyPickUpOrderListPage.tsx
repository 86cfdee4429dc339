import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { send } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { FailedView } from '@/kit/FailedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { GiftcardOrderListModel } from '@/models/GiftcardOrderListModel';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { RefreshList } from '@/toolkit/RefreshList';
import { ViewState, view } from '@/toolkit/view';
import { GiftcardOrderAffirmReceivedRequest } from './cardRequests';
import { GiftCardMyPickUpOrderListCellView } from './GiftCardMyPickUpOrderListCellView';
import { GiftcardOrderListRequest } from './GiftcardOrderListRequest';

/** What the shopper has had sent for gift cards. */
export const GiftCardMyPickUpOrderListPage = view(() => new PickUpOrderListPageState());

class PickUpOrderListPageState extends ViewState {
  private orders = mallList(() => new GiftcardOrderListRequest({ token: ZelvoBaseApp.getToken() }), {
    id: (order) => order.order_id,
    covers: 'everyPage',
    failure: '请求失败',
  });

  override initState() {
    this.orders.reload();
  }

  private affirmReceived = oneAtATime(async ({ order_id }: GiftcardOrderListModel) => {
    const request = new GiftcardOrderAffirmReceivedRequest({
      token: ZelvoBaseApp.getToken(),
      order_id: String(order_id),
    });
    const isDone = await send(request, { failure: '请求失败' });
    if (isDone) ZelvoBaseApp.showAndDismiss('normal', S.pickup_succeed);
    // Without an answer, the list tells whether it was confirmed.
    if (isDone || !request.hasAnswer) this.orders.refresh();
  });

  build() {
    const again = () => this.orders.reload();
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.gift_card_my_pickup_orders} />}
        body={
          <RefreshList
            class="h-full"
            list={this.orders}
            footer={listMoreFooter}
            row={(order) => (
              <GiftCardMyPickUpOrderListCellView
                key={order.order_id}
                giftCardOrderListModel={order}
                onSucceed={() => this.affirmReceived(order)}
              />
            )}
            empty={<ZelvoNoDataView text={S.no_order} onTap={again} />}
            failed={<FailedView again={again} />}
          />
        }
      />
    );
  }
}
