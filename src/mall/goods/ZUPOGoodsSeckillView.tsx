import { FlashSaleBar } from '@/common/FlashSaleBar';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';

interface GoodsSeckillProps {
  goods: OLMaterialDetialGoodsInfo;
  /** Called when the flash sale ends, to reload the product. */
  onEnd: () => unknown;
}

export const ZUPOGoodsSeckillView = ({ goods, onEnd }: GoodsSeckillProps) => (
  <FlashSaleBar
    price={goods.seckill.sec_price ?? ''}
    marketPrice={goods.market_price ?? ''}
    sold={`已售${goods.sales ?? 0}`}
    end={goods.seckill.end}
    onEnd={onEnd}
  />
);
