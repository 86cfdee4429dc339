import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { FormField } from '@/toolkit/FormField';
import { digitsOnly } from '@/toolkit/formatters';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';

interface GoodsStockProps {
  /** The number in stock. Undefined until the product has loaded. */
  stock?: number;
  manager: ZelvoGoodsDetailDataManager;
}

/** A field for the quantity to buy, limited by the stock and the purchase limit. */
export const ZUPOGoodsStockView = view(() => new GoodsStockState());

class GoodsStockState extends ViewState<GoodsStockProps> {
  readonly field = new TextController('1');
  private shown = 1;

  private get number() {
    return this.props.manager.goodsExtraInfo?.num ?? 1;
  }

  private set number(number: number) {
    const { goodsExtraInfo } = this.props.manager;
    if (goodsExtraInfo) goodsExtraInfo.num = number;
    this.showNumber();
    // Render the view again, because the field's placeholder also contains the quantity.
    this.setState();
  }

  private showNumber() {
    this.field.text = String(this.number);
  }

  /**
   * Updates the field if reloading the product has changed the quantity. Other updates must not change the field,
   * because the shopper might be typing.
   */
  override didUpdate() {
    if (this.number === this.shown) return;
    this.shown = this.number;
    this.showNumber();
  }

  plus() {
    const { stock = 0 } = this.props;
    if (this.field.text === '') this.showNumber();
    else if (!this.checkIsXianGou(this.number) && this.number < stock) this.number++;
  }

  minus() {
    if (this.field.text === '') this.showNumber();
    else if (this.number > 1) this.number--;
  }

  typed(text: string) {
    const { stock } = this.props;
    if (text === '' || stock === undefined) return;
    const number = Math.max(Math.min(Number(text), stock), 1);
    if (!this.checkIsXianGou(number)) this.number = number;
  }

  /** Returns whether `number` reaches the purchase limit. If so, shows a toast and sets the quantity to the limit. */
  private checkIsXianGou(number: number) {
    const { is_xiangou, xiangou_num = 0 } = this.props.manager.goodsExtraInfo ?? {};
    if (!is_xiangou || number < xiangou_num) return false;
    ZelvoBaseApp.showAppToast('normal', `该商品限购${xiangou_num}件`);
    this.number = xiangou_num;
    return true;
  }

  build() {
    return (
      <div class="border-t-8 border-CommonBGColor px-4 py-3 text-[15px]">
        <ZelvoText textColorType="title" fontSize={15} isBold>
          数量·库存
        </ZelvoText>
        <div class="flex h-11 items-center">
          数量
          <div class="ml-auto flex items-center">
            <Step label="减少" picture={R.assetsImagesIconZupoXijianquq} onTap={() => this.minus()} />
            <div class="w-13">
              <FormField
                class="h-8 text-center text-TextBlackColor"
                controller={this.field}
                formatters={[digitsOnly]}
                keyboard="number"
                hint={String(this.number)}
                label="数量"
                onChange={(text) => this.typed(text)}
              />
            </div>
            <Step label="增加" picture={R.assetsImagesIconZupoTinajijeia} onTap={() => this.plus()} />
          </div>
        </div>
        <div class="flex justify-between">
          库存<span class="text-TextBlackColor">{this.props.stock}</span>
        </div>
      </div>
    );
  }
}

function Step({ label, picture, onTap }: { label: string; picture: string; onTap: () => void }) {
  return (
    <Tappable class="-mx-2 p-2" aria-label={label} onTap={onTap}>
      <img class="size-7" src={picture} alt="" />
    </Tappable>
  );
}
