import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { Tappable } from '@/toolkit/Tappable';

/** An uploaded photo with a button that removes it. */
export function PhotoTile({ url, onRemove }: { url: string; onRemove: () => void }) {
  return (
    <div class="relative">
      <ZelvoCacheNetImageView url={url} class="size-[72px] rounded-[5px]" />
      <Tappable
        class="absolute -top-2.5 -right-2.5 flex size-9 items-center justify-center"
        aria-label="删除照片"
        onTap={onRemove}
      >
        <svg viewBox="0 0 24 24" class="size-[18px] rounded-full bg-black/55 stroke-white stroke-2">
          <path d="m8 8 8 8m0-8-8 8" stroke-linecap="round" />
        </svg>
      </Tappable>
    </div>
  );
}

export function AddPhotoTile({ onTap }: { onTap: () => void }) {
  return (
    <Tappable
      class="flex size-[72px] flex-col items-center justify-center gap-0.5 rounded-[5px] bg-CommonBGColor text-[11px] text-TextHintColor"
      onTap={onTap}
    >
      <svg viewBox="0 0 24 24" class="size-6 fill-none stroke-current stroke-[1.5]" stroke-linejoin="round">
        <path d="M3 8a2 2 0 0 1 2-2h2.5L9 4h6l1.5 2H19a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z" />
        <circle cx="12" cy="12.5" r="3.5" />
      </svg>
      点击上传
    </Tappable>
  );
}
