import { R } from '@/kit/R';
import { SaleClock } from './SaleClock';

interface FlashSaleBarProps {
  price: string;
  marketPrice: string;
  /** Text below the price: the number sold, and on some pages also the stock. */
  sold: string;
  /** The end of the sale (Unix time in seconds). */
  end: number;
  /** Reloads the product. Called when the sale might be over. */
  onEnd: () => unknown;
}

/** A bar that shows the price of a product in a flash sale, and the time left to buy it. */
export function FlashSaleBar({ price, marketPrice, sold, end, onEnd }: FlashSaleBarProps) {
  const [yuan, decimals = '00'] = price.split('.');
  return (
    <div class="flex h-16 items-center bg-linear-to-r from-TeambuyColorGradientStart to-ThemeColorGradientStart text-TextWhiteColor">
      <div class="flex min-w-0 flex-2 items-center gap-2 pl-3">
        <img class="h-6 min-w-0 object-contain" src={R.assetsImagesOrluneOlms} alt="限时秒杀" />
        <div class="min-w-fit grow whitespace-nowrap">
          <div class="text-2xl leading-7 font-bold">
            <span class="text-sm">￥</span>
            {yuan}
            <span class="text-base">.{decimals}</span>
          </div>
          <div class="w-0 min-w-full truncate text-[11px]">
            <span class="mr-2 line-through opacity-80">￥{marketPrice}</span>
            {sold}
          </div>
        </div>
      </div>
      <div class="flex flex-1 flex-col items-center gap-1 pr-3 text-xs whitespace-nowrap">
        距结束剩余
        <div class="flex items-center">
          <SaleClock end={end} onEnd={onEnd}>
            {(parts) =>
              parts.map((part, index) => (
                <>
                  {index > 0 && <span class="px-0.5">：</span>}
                  <span class="min-w-5.5 rounded-sm bg-white px-1 text-center leading-5 font-bold text-[#e91655] tabular-nums">
                    {part}
                  </span>
                </>
              ))
            }
          </SaleClock>
        </div>
      </div>
    </div>
  );
}
