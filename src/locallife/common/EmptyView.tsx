import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';

/** Stands in place of the rows of the nearby-stores edition's lists. */
export const EmptyView = ({ title }: { title: string }) => (
  <div class="flex w-full flex-col items-center gap-5 py-5">
    <AssetImage src={R.assetsImagesOrluneEmptyView} class="w-[230px]" />
    <ZelvoText class="min-h-[1lh] max-w-full px-4" maxLines={1}>
      {title}
    </ZelvoText>
  </div>
);
