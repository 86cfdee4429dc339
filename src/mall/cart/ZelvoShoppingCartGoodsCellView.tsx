import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import { pages } from '@/pages';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { CustomNumberEditorView } from './CustomNumberEditorView';
import type { OLCartGoodsModel } from './OLCartModel';
import { ZelvoCartManager } from './ZelvoCartManager';

export function ZelvoShoppingCartGoodsCellView({ line }: { line: OLCartGoodsModel }) {
  const cart = ZelvoCartManager.shared;
  const select = (value: boolean) => {
    const isRefused = value && !cart.isEdit && line.is_on_sale !== 1;
    if (isRefused) ZelvoBaseApp.showAndDismiss('normal', '商品已下架');
    cart.selecteGoods(line, value && !isRefused);
  };
  return (
    <Tappable
      data-line={line.rec_id}
      class="flex items-center gap-2.5 p-3"
      onTap={() => pageStack.push(<pages.ZelvoGoodsDetailPage goodsId={line.goods_id ?? 0} />)}
    >
      <ZelvoSelectorView
        size={20}
        label={line.goods_name}
        isSelected={cart.isGoodsSelected(line)}
        onChanged={select}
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
            number={cart.askedNumber(line) ?? line.goods_number ?? 1}
            minNumber={1}
            canChange={!!line.rec_id}
            onChange={(number) => cart.changeNumber(line, number)}
          />
        </div>
      </div>
    </Tappable>
  );
}
