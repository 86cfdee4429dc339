import { R } from '@/kit/R';
import { AssetImage } from '@/toolkit/AssetImage';

const medals = [
  R.assetsImagesIconZupoJinbiidid,
  R.assetsImagesIconZupoJinbiei2,
  R.assetsImagesIconZupoJinsbii3,
];

/** Shows a medal on the picture of a product if it is one of the first three in a ranking. */
export function Medal({ rank = 0, class: place }: { rank?: number; class: string }) {
  const medal = medals[rank - 1];
  return medal ? <AssetImage src={medal} class={`absolute size-[23px] ${place}`} /> : null;
}
