import { openLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoPriceView } from '@/kit/ZelvoPriceView';
import { S } from '@/texts/S';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { showAlert } from '@/toolkit/showAlert';
import { ViewState, view } from '@/toolkit/view';
import type { ZelvoGoodsDetailDataManager } from './ZelvoGoodsDetailDataManager';
import { ZelvoGoodsToBalanceManager } from './ZelvoGoodsToBalanceManager';
import { ZelvoNumberEditorView } from './ZelvoNumberEditorView';

interface SpecificationProps {
  manager: ZelvoGoodsDetailDataManager;
  /** True for Buy Now, false for adding the product to the cart. */
  isBuyNow: boolean;
}

/**
 * A sheet where the shopper chooses a product's options and quantity. Only used if the manager's `dataType` is
 * `teambuy`.
 */
export const ZelvoSpecificationView = view(() => new SpecificationState());

class SpecificationState extends ViewState<SpecificationProps> {
  private number = 1;
  private toBalanceManager!: ZelvoGoodsToBalanceManager;

  override initState() {
    this.toBalanceManager = new ZelvoGoodsToBalanceManager(this.props.manager);
  }

  private setNumber(number: number) {
    this.setState(() => (this.number = number));
  }

  private showNumberEditorDialog() {
    const editor = (
      <div class="flex justify-center pt-2">
        <ZelvoNumberEditorView
          number={this.number}
          canEdit
          canChange
          onChange={(number) => this.setNumber(number)}
        />
      </div>
    );
    showAlert({ title: S.change_quantity, message: editor, buttons: [{ text: S.sure }] });
  }

  private confirm = oneAtATime(async () => {
    if (!ZelvoBaseApp.getToken()) openLogin();
    else if (await this.toBalanceManager.toBalance(this.number, this.props.isBuyNow)) this.route.close();
  });

  build() {
    const { manager, isBuyNow } = this.props;
    const { goodsExtraInfo: extra, specificationManager: chosen } = manager;
    const isLimited = extra?.is_xiangou && (isBuyNow || manager.dataType !== 'teambuy');
    return (
      <div class="flex h-[60vh] flex-col bg-WhiteColor p-4 text-TextColor">
        <div class="flex gap-3 text-[13px]">
          <ZelvoCacheNetImageView url={chosen?.picture} class="size-24 rounded-md" />
          <div>
            <ZelvoPriceView price={manager.getRealPrice()} fontSize={22} isBold />
            {S.in_stock}：{manager.getStock()}
          </div>
        </div>
        <div class="grow overflow-y-auto py-4">
          {chosen?.specifications.map(({ title }) => (
            <div key={title} class="py-2">
              {title}
            </div>
          ))}
          <div class="flex items-center justify-between">
            {S.quantity}
            <ZelvoNumberEditorView
              number={this.number}
              canChange
              maxNumber={isLimited ? extra.xiangou_num : 0}
              onChange={(number) => this.setNumber(number)}
              onTap={() => this.showNumberEditorDialog()}
            />
          </div>
        </div>
        <ZelvoButton
          class="h-11 text-TextWhiteColor"
          delegate={ZelvoTeambuyLinearGradientRadiusShadowButtonDelegate()}
          onTap={this.confirm}
        >
          {S.sure}
        </ZelvoButton>
      </div>
    );
  }
}
