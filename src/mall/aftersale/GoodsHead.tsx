import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';

/** The picture and the name of the product that a page is about. */
export function GoodsHead({ thumb, name }: { thumb?: string; name?: string }) {
  return (
    <div class="flex gap-4 bg-WhiteColor p-[15px]">
      <ZelvoCacheNetImageView url={thumb} class="size-20 rounded-[5px]" />
      <ZelvoText class="min-w-0" textColorType="title" fontSize={15} maxLines={4}>
        {name}
      </ZelvoText>
    </div>
  );
}
