import { EasyRefreshView } from '@/common/EasyRefreshView';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { AssetImage } from '@/toolkit/AssetImage';
import { ViewState, view } from '@/toolkit/view';
import { BarterGoodsShopClassRequest } from '../api/BarterGoodsShopClassRequest';
import { requestFailed } from '../common/requestFailed';
import { offeredGoods } from './offeredGoods';
import { SearchButton } from './SearchButton';

const titles = ['推荐商品', '实物交换排行榜', '服务交换排行榜'];

/** A list of goods for exchange, in the order in which the mall sends them. `type` selects the title of the page. */
export const PhysicalExchangeLeaderboardPage = view(() => new PhysicalExchangeLeaderboardPageState());

class PhysicalExchangeLeaderboardPageState extends ViewState<{ type: number }> {
  private goods = mallList(() => new BarterGoodsShopClassRequest({ classType: 2 }), {
    ...requestFailed,
    id: (goods) => goods.goods_id ?? goods,
  });

  override initState() {
    this.goods.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={titles[this.props.type]} actions={<SearchButton />} />}
        body={
          <RowsView
            class="h-full"
            list={this.goods}
            isPublic
            header={EasyRefreshView.head}
            row={(goods) => offeredGoods(goods)}
            empty={<AssetImage src={R.assetsImagesIconZupoQueixngye} class="mt-[100px] mb-auto w-[270px]" />}
          />
        }
      />
    );
  }
}
