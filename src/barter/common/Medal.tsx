import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';

const medals = [
  R.assetsImagesIconZupoJinbiidid,
  R.assetsImagesIconZupoJinbiei2,
  R.assetsImagesIconZupoJinsbii3,
];

/** A medal on a product's picture. It is only shown for the first three products in a ranking. */
export function Medal({ rank = 0, class: place }: { rank?: number; class: string }) {
  const medal = medals[rank - 1];
  return medal ? <AssetImage src={medal} class={`absolute size-[23px] ${place}`} /> : null;
}
