import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';

/** Shown instead of the rows when a list in the nearby-stores edition is empty. */
export const EmptyView = ({ title }: { title: string }) => (
  <div class="flex w-full flex-col items-center gap-5 py-5">
    <AssetImage src={R.assetsImagesOrluneEmptyView} class="w-[230px]" />
    <ZelvoText class="min-h-[1lh] max-w-full px-4" maxLines={1}>
      {title}
    </ZelvoText>
  </div>
);
