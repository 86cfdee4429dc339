import { askFor } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { LazyRows } from '@/toolkit/LazyRows';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { GoodsItemWideWidget } from '../common/GoodsItemWideWidget';
import { LogoAppBar } from '../common/LogoAppBar';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { requestFailed } from '../common/requestFailed';
import { BarterGoodsMyGoodsModel, type X } from '../models/BarterGoodsMyGoodsModel';

/**
 * The page where the shopper chooses one of their own products to offer. The page closes with that product as its
 * result.
 */
export const SelectBarterGoodsPage = view(() => new SelectBarterGoodsPageState());

class SelectBarterGoodsPageState extends ViewState {
  private selectedGoods?: X;
  private myGoods = new Loaded(() =>
    askFor(
      BarterGoodsMyGoodsModel,
      'barter/goods/mygoods',
      { token: ZelvoBaseApp.getToken() },
      { ...requestFailed, quiet: true },
    ),
  );

  override initState() {
    this.myGoods.reload();
  }

  private confirm() {
    if (!this.selectedGoods) ZelvoBaseApp.showAndDismiss('error', '未选择兑换商品');
    else if ((this.selectedGoods.stock ?? 1) <= 0) ZelvoBaseApp.showAndDismiss('error', '超出持有最大库存');
    else this.route.close(this.selectedGoods);
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<LogoAppBar />}
        body={
          <LoadedView of={this.myGoods}>
            {({ list = [] }) => (
              <ScrollView class="h-full">
                <LazyRows count={list.length} row={(index) => this.row(list[index]!)} />
              </ScrollView>
            )}
          </LoadedView>
        }
        bottomBar={<RoundColorBtnWidget text="选择商品" onTap={() => this.confirm()} />}
      />
    );
  }

  private row(goods: X) {
    return (
      <Tappable
        key={goods.goods_id}
        class="relative after:pointer-events-none after:absolute after:inset-1 after:rounded-lg after:border-ThemeColor aria-pressed:after:border-2"
        aria-pressed={goods === this.selectedGoods}
        onTap={() => this.setState(() => (this.selectedGoods = goods))}
      >
        <GoodsItemWideWidget
          goodsName={goods.title}
          goodsIcon={goods.goods_img?.[0]}
          shieldPrice={goods.shield_price}
        />
      </Tappable>
    );
  }
}
