import { GoodsLine } from '@/common/GoodsLine';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { UserOrderNosettlementRequest } from '../api/walletRequests';
import { followAccount } from '../common/loadUserIndex';
import type { UserOrderNosettlementModel } from '../models/UserOrderNosettlementModel';
import { AmountCard } from './AmountCard';

interface BringInTheAmountPageProps {
  /** The total income that hasn't been credited yet. By default, it is taken from the cached account. */
  amount?: string;
}

/** The page with a merchant's income that hasn't been credited to the balance yet, and the orders it comes from. */
export const BringInTheAmountPage = view(() => new BringInTheAmountPageState());

class BringInTheAmountPageState extends ViewState<BringInTheAmountPageProps> {
  private orders = mallList(() => new UserOrderNosettlementRequest(), {
    id: (order) => order.order_id ?? order,
    failure: null,
    opensLogin: true,
  });

  override initState() {
    this.own(
      this.orders.listen(() => {
        if (this.orders.state === 'noMore') ZelvoBaseApp.showAndDismiss('normal', '暂无更多内容');
      }),
    );
    followAccount(this, [this.orders]);
    this.orders.reload();
  }

  build() {
    const { amount = HomeUserIndexRequest.amountText('consumption') } = this.props;
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="待入账金额" />}
        body={
          <RowsView class="h-full" list={this.orders} row={orderCard}>
            <AmountCard label="待入账金额" amount={amount} />
          </RowsView>
        }
      />
    );
  }
}

const orderCard = (order: UserOrderNosettlementModel) => (
  <div
    key={order.order_id}
    class="m-2.5 divide-y divide-hairline rounded-[10px] bg-WhiteColor px-[15px] text-xs text-TextHintColor"
  >
    <div class="py-3">
      {order.add_time} 丨 订单编号:{order.order_sn}
    </div>
    {order.goods?.map(({ goods_thumb, goods_name, goods_price = '', goods_number = 0 }, index) => (
      <div key={index} class="py-3">
        <GoodsLine
          thumb={goods_thumb}
          name={goods_name}
          price={`￥${goods_price}`}
          number={`X${goods_number}`}
        />
      </div>
    ))}
    <div class="py-3 text-right">
      <div class="flex flex-wrap justify-end gap-x-4">
        <span>合计￥{order.total}</span>
        <span>优惠￥{order.discount_money}</span>
        <span>运费￥{order.shipping_fee}</span>
      </div>
      <div class="mt-1.5 text-sm text-TextColor">
        实付<span class="text-TextRedColor">￥</span>
        <b class="text-[17px] text-TextRedColor">{order.order_amount}</b>
      </div>
    </div>
  </div>
);
