import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { type OrderList, type OrderListType, orderList } from './OrderList';
import { ZelvoMyOrderListChildPage } from './ZelvoMyOrderListChildPage';

/** A search page for the orders in one tab of the order list. */
export const ZelvoMyOrderListSearchPage = view(() => new MyOrderListSearchPageState());

class MyOrderListSearchPageState extends ViewState<{ orderListType: OrderListType }> {
  private keywords = '';
  private orders!: OrderList;

  override initState() {
    this.orders = orderList(this.props.orderListType, () => this.keywords);
  }

  private search(keywords: string) {
    this.keywords = keywords;
    this.orders.reload({ clear: true });
  }

  build() {
    return (
      <ZelvoScaffold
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
                  onSubmit={(keywords) => this.search(keywords)}
                  onChange={(keywords) => keywords || this.search('')}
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
