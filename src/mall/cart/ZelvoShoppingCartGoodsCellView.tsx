import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { CustomNumberEditorView } from './CustomNumberEditorView';
import type { OLCartGoodsModel } from './OLCartModel';
import { ZelvoCartManager } from './ZelvoCartManager';

export const ZelvoShoppingCartGoodsCellView = view(() => new ShoppingCartGoodsCellState());

class ShoppingCartGoodsCellState extends ViewState<{ line: OLCartGoodsModel }> {
  /** The number that is on its way to the server. */
  private asked?: number;

  private select(value: boolean) {
    const { line } = this.props;
    const cart = ZelvoCartManager.shared;
    const isRefused = value && !cart.isEdit && line.is_on_sale !== 1;
    if (isRefused) ZelvoBaseApp.showAndDismiss('normal', '商品已下架');
    cart.selecteGoods(line, value && !isRefused);
  }

  private async cartUpdate(amount: number) {
    this.setState(() => (this.asked = amount));
    await ZelvoCartManager.shared.changeNumber(this.props.line, amount);
    this.setState(() => (this.asked = undefined));
  }

  private openGoods() {
    const { goods_id = 0 } = this.props.line;
    pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={goods_id} />);
  }

  build() {
    const { line } = this.props;
    return (
      <Tappable data-line={line.rec_id} class="flex items-center gap-2.5 p-3" onTap={() => this.openGoods()}>
        <ZelvoSelectorView
          size={20}
          label={line.goods_name}
          isSelected={ZelvoCartManager.shared.isGoodsSelected(line)}
          onChanged={(value) => this.select(value)}
        />
        <div class="relative size-22 shrink-0 overflow-hidden rounded-md">
          <ZelvoCacheNetImageView url={line.goods_thumb} class="size-full" />
          {line.is_on_sale !== 1 && (
            <div class="absolute inset-0 flex items-center justify-center bg-IconBGTransparentColor text-sm text-white">
              已下架
            </div>
          )}
        </div>
        <div class="flex h-22 min-w-0 grow flex-col justify-between">
          <ZelvoText textColorType="title" fontSize={14} maxLines={2}>
            {line.goods_name}
          </ZelvoText>
          <div class="flex items-center justify-between">
            <ZelvoText textColorType="money" fontSize={16}>
              {line.goods_price_formated}
            </ZelvoText>
            <CustomNumberEditorView
              number={this.asked ?? line.goods_number ?? 1}
              minNumber={1}
              canChange={!!line.rec_id && this.asked === undefined}
              onChange={(number) => this.cartUpdate(number)}
            />
          </div>
        </div>
      </Tappable>
    );
  }
}
