import { ZelvoPriceUtil } from './ZelvoPriceUtil';

interface ZelvoPriceViewProps {
  /** The price as the mall sends it: "¥12.50". */
  price: string;
  fontSize: number;
  isBold?: boolean;
  /** A CSS colour. By default, the price is red. */
  color?: string;
}

/** A price with a currency sign that is smaller than the digits. */
export function ZelvoPriceView({ price, fontSize, isBold, color }: ZelvoPriceViewProps) {
  const [first, ...figures] = ZelvoPriceUtil.getFormattedPriceSplit(price);
  const hasSign = figures.length === 1 || figures.length === 2;
  return (
    <div
      class={`text-TextRedColor whitespace-nowrap ${isBold ? 'font-bold' : ''}`}
      style={{ fontSize, color }}
    >
      {hasSign ? (
        <>
          <span style={{ fontSize: 'max(10px, 0.5em)' }}>{first}</span>
          {figures.join('.')}
        </>
      ) : (
        first
      )}
    </div>
  );
}
