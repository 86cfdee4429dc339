import { ZelvoPriceUtil } from './ZelvoPriceUtil';

interface ZelvoPriceViewProps {
  /** As the mall writes it: "¥12.50". */
  price: string;
  fontSize: number;
  isBold?: boolean;
  /** A CSS colour; without it, the red of prices. */
  color?: string;
}

/** A price with a small currency sign before large figures, all on one line of writing. */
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
