import { MineInfoRequest } from '@/api/MineInfoRequest';
import { askFor } from '@/common/ask';
import { dropIfExpired } from '@/common/dropIfExpired';
import { onOtherUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { OrderListRefreshEvent } from '@/core/events/OrderListRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { MineUserInfo } from '@/models/MineUserInfo';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { DiscountCardNumModel } from './DiscountCardNumModel';
import { MineOtherSetingCellView, MineSetingCellView } from './ServiceCells';
import { MyDiscountCardCellView, ZelvoMyOrderCellView } from './StatusCells';
import { ZelvoMyMineCellView } from './ZelvoMyMineCellView';

/** The account page, which is the last tab of the nearby-stores edition. */
export const ZelvoMinePage = view(() => new ZelvoMinePageState());

class ZelvoMinePageState extends ViewState {
  private info: Loaded<MineUserInfo> = new Loaded(() => this.getUserInfo());
  private cardNum = new Loaded(() =>
    askFor(DiscountCardNumModel, 'business/user/order', {}, { quiet: true }),
  );

  override initState() {
    this.redrawWith(this.info, this.cardNum);
    onOtherUser(this, () => {
      this.info.clear();
      this.cardNum.clear();
    });
    // While this page is covered, both events might fire. They share a handler, so that the page reloads only once when
    // it is visible again.
    const reload = () => this.reload();
    this.listenWhenSeen(OLUserTokenRefreshEvent, reload);
    this.listenWhenSeen(OrderListRefreshEvent, reload);
    // The tab frame fires an `OLUserTokenRefreshEvent` whenever this tab opens. The first event might fire before
    // this page is listening. In that case, load the data here.
    this.after(500, () => this.info.state === 'idle' && this.whenSeen(() => this.reload()));
  }

  private reload() {
    if (!ZelvoBaseApp.getToken()) return;
    this.info.reload();
    this.cardNum.reload();
  }

  private async getUserInfo() {
    const request = new MineInfoRequest();
    const answer = request.getuserInfo();
    // The loading layer is only needed while the page has nothing to show.
    const info = await (this.info.value ? answer : ZelvoBaseApp.whileLoading(answer));
    dropIfExpired(request);
    return info;
  }

  build() {
    // Until this page has loaded the profile, show the profile that an earlier page may have loaded.
    const user = this.info.value?.userInfo ?? GlobalParams.current?.userInfo;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="我的" iconType="none" elevation={1} />}
        body={
          <ScrollView class="h-full">
            <div class="flex flex-col gap-2.5 py-2.5">
              <ZelvoMyMineCellView user={user} />
              <ZelvoMyOrderCellView order={this.info.value?.order} />
              <MyDiscountCardCellView cardNumModel={this.cardNum.value} />
              <MineSetingCellView />
              <MineOtherSetingCellView user={user} />
            </div>
          </ScrollView>
        }
      />
    );
  }
}
