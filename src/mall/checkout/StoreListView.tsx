import { GoodsLine } from '@/common/GoodsLine';
import { PickHelper } from '@/common/PickHelper';
import { R } from '@/kit/R';
import { ZelvoCardShapedContainer } from '@/kit/ZelvoCardShapedContainer';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import type { ExpressInfo, ShopList, StoreList } from './SubmitMaterialOrderModel';

interface StoreListViewProps {
  storeData: StoreList;
  shipping: ExpressInfo;
  onShippingChosen: (shipping: ExpressInfo) => void;
}

/** Shows the products from one store, and lets the shopper choose the shipping method. */
export function StoreListView({ storeData, shipping, onShippingChosen }: StoreListViewProps) {
  const { shop_list: goods = [], shop_info: offers = [] } = storeData;
  const chooseShipping = () =>
    PickHelper.openModalPicker({
      columns: [offers.map((offer) => offer.shipping_name ?? '')],
      selected: [offers.indexOf(shipping)],
      onConfirm: ([index = 0]) => onShippingChosen(offers[index]!),
    });
  return (
    <ZelvoCardShapedContainer>
      <div data-store class="px-[15px]">
        <div class="flex items-center gap-2 pt-3 pb-2.5">
          <AssetImage src={R.assetsImagesOrluneOrderStoreIcon} class="size-5" />
          <ZelvoText class="min-w-0" textColorType="title" fontSize={15} isBold maxLines={1}>
            {goods[0]?.shop_name}
          </ZelvoText>
        </div>
        {goods.map((one, index) => (
          <StoreGoodsLiistItemView key={index} shopGoodsModel={one} />
        ))}
        <Tappable data-shipping class="mt-2 border-hairline border-t" onTap={chooseShipping}>
          <ZelvoRow class="-mr-[15px] h-12 text-sm" isShowRightArrow>
            <div class="mr-3 shrink-0 grow">配送方式</div>
            <ZelvoText class="min-w-0" textColorType="title" fontSize={14} isBold maxLines={1}>
              {shipping.shipping_name}
            </ZelvoText>
          </ZelvoRow>
        </Tappable>
      </div>
    </ZelvoCardShapedContainer>
  );
}

function StoreGoodsLiistItemView({ shopGoodsModel: goods }: { shopGoodsModel: ShopList }) {
  return (
    <div class="py-1.5">
      <GoodsLine
        thumb={goods.goods_thumb}
        name={goods.goods_name}
        price={goods.goods_price_formated}
        number={`X${goods.goods_number ?? '0'}`}
      />
    </div>
  );
}
