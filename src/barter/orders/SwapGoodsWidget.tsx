import { realText } from '@/models/json';
import { SplitLineWidget } from '../common/SplitLineWidget';
import { SwappedGoods } from '../common/SwappedGoods';
import { TessorUtils } from '../common/TessorUtils';

interface SwapGoodsWidgetProps {
  /** URLs of pictures, separated by commas. Only the first picture is shown. */
  goodsImg?: string;
  goodsName?: string;
  goodsPrice?: string;
  goodsNum?: number;
  /** Whether this side gives only value units (the currency of the barter edition) and no goods. */
  noGoods: boolean;
  /** The amount paid in value units. */
  payMoney?: string;
  showPayMoney?: boolean;
}

/** Shows the goods or value units that one side gives in an exchange, with their total value. */
export function SwapGoodsWidget({
  goodsImg = '',
  goodsName,
  goodsPrice = '0.00',
  goodsNum = 0,
  noGoods,
  payMoney = '0.00',
  showPayMoney,
}: SwapGoodsWidgetProps) {
  const worth = TessorUtils.times(goodsPrice, goodsNum);
  const count = `共${goodsNum}件商品 `;
  return (
    <>
      {goodsName && <SwappedGoods picture={goodsImg.split(',')[0]} name={goodsName} price={goodsPrice} />}
      <SplitLineWidget />
      <div class="flex flex-wrap justify-end px-[19px] py-2.5 text-sm whitespace-pre text-TextBlackColor">
        {noGoods ? goodsNum !== 0 && <span class="mr-auto">{count}</span> : count}
        总衡值豆：
        <span class="text-barter">
          {noGoods ? (goodsNum ? realText(worth) : payMoney) : worth.toFixed(2)}
        </span>
      </div>
      {showPayMoney && payMoney && (
        <div class="border-t-10 border-CommonBGColor px-[19px] py-2.5 text-right text-sm text-TextBlackColor">
          换出衡值豆：<span class="font-bold text-barter">{payMoney}</span>
        </div>
      )}
    </>
  );
}
