import { FlashSaleBar } from '@/common/FlashSaleBar';
import type { OLMaterialDetialGoodsInfo } from '@/models/OLGoodsInfoModel';

interface GoodsSeckillProps {
  goods: OLMaterialDetialGoodsInfo;
  /** The sale may be over: the goods has to be loaded again. */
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
