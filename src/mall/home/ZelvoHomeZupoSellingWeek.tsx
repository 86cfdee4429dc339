import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { HomeHotGoodsModel } from '@/models/HomeHotGoodsModel';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';

/** The badge for each type of offer. */
const marks = new Map([
  ['精选', R.assetsImagesIconB2cHomeJianguxn],
  ['特价', R.assetsImagesIconB2cHomeTejiaoo],
  ['折扣', R.assetsImagesIconB2cHomeZhehkou],
]);

/** Shows the three bestsellers of the week. */
export const ZelvoHomeZupoSellingWeek = ({ hotGoods }: { hotGoods: HomeHotGoodsModel[] }) => (
  <div class="mx-2.5 rounded-[5px] bg-WhiteColor p-2.5 pt-1">
    <div class="flex min-h-[30px] items-center justify-between">
      <ZelvoText textColorType="title" fontSize={15} isBold>
        本周畅销
      </ZelvoText>
      <div class="flex items-center gap-1 text-xs text-TextHintColor">
        进去逛逛
        <AssetImage src={R.assetsImagesIconB2cHomeJiantuo} class="h-2.5" />
      </div>
    </div>
    <div class="grid min-h-[145px] grid-cols-3 gap-2">
      {hotGoods.slice(0, 3).map((goods, index) => (
        <Seller key={index} goods={goods} />
      ))}
    </div>
  </div>
);

function Seller({ goods }: { goods: HomeHotGoodsModel }) {
  const { goods_id, activity_type = null, object_id = null, goods_name, sales_volume = 0, img } = goods;
  const mark = marks.get(goods.goods_type_title ?? '');
  const open = () =>
    new ZelvoNativePagePlugin().gotoNativeGoodsDetailPage({ goods_id, activity_type, object_id });
  return (
    <Tappable
      class="relative flex min-w-0 flex-col items-center justify-evenly overflow-hidden rounded-[5px] bg-CommonBGColor p-1.5"
      onTap={goods_id ? open : undefined}
    >
      <ZelvoCacheNetImageView url={img?.url} fit="fill" width={74} height={74} />
      <ZelvoText class="w-full text-center" textColorType="title" fontSize={13} isBold maxLines={1}>
        {goods_name}
      </ZelvoText>
      <ZelvoText fontSize={11}>已售{sales_volume}件</ZelvoText>
      {mark && <AssetImage src={mark} width={33} height={18} class="absolute top-0 left-0" />}
    </Tappable>
  );
}
