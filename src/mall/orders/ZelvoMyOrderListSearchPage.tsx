import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { TextField } from '@/toolkit/TextField';
import { StatefulView, ViewState } from '@/toolkit/view';
import { OrderList, type OrderListType } from './OrderList';
import { ZelvoMyOrderListChildPage } from './ZelvoMyOrderListChildPage';

/** Finds orders of one status by a word. */
export class ZelvoMyOrderListSearchPage extends StatefulView<{ orderListType: OrderListType }> {
  createState() {
    return new MyOrderListSearchPageState();
  }
}

class MyOrderListSearchPageState extends ViewState<ZelvoMyOrderListSearchPage> {
  private orders!: OrderList;

  override initState() {
    this.orders = new OrderList(this.props.orderListType, true);
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-CommonBGColor"
        appBar={
          <ZelvoAppBar
            title={
              <div class="flex h-10 w-screen max-w-full items-center gap-2 rounded-full bg-CommonBGColor px-3">
                <AssetImage src={ZelvoThemeAssets.usePictures('icon_search_navigation')} class="size-5" />
                <TextField
                  autofocus
                  keepKeyboard
                  action="search"
                  hint={S.search_order}
                  class="h-full text-[15px] text-TextBlackColor"
                  onSubmit={(keywords) => this.orders.refreshData(keywords)}
                  onChange={(keywords) => keywords || this.orders.refreshData()}
                />
              </div>
            }
            actionTitle={S.cancel}
            onActionTap={() => this.route.close()}
          />
        }
        body={<ZelvoMyOrderListChildPage orders={this.orders} />}
      />
    );
  }
}
