import { R } from '@/kit/R';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Tappable } from '@/toolkit/Tappable';
import type { VideoDetailLinkTypeGoodsModel } from './VideoDetailLinkTypeGoodsModel';

interface FunctionProps {
  videoDetailGoodsModel: VideoDetailLinkTypeGoodsModel;
  onCollectTap: () => void;
  onCommentTap: () => void;
  onShareTap: () => void;
}

/** The round buttons at the side of a video. */
export function ZelvoVideoExtendFuctionView({
  videoDetailGoodsModel: { collected, collected_number, comment_count },
  onCollectTap,
  onCommentTap,
  onShareTap,
}: FunctionProps) {
  return (
    <div class="absolute right-5 bottom-[calc(var(--spacing-safe-bottom)+120px)] flex flex-col items-center gap-2.5 landscape:bottom-[calc(var(--spacing-safe-bottom)+40px)]">
      <SideButton
        icon={ZelvoThemeAssets.usePictures(collected ? 'icon_video_collected' : 'icon_video_collect')}
        label={`收藏 ${collected_number}`}
        isPressed={collected}
        text={collected_number}
        onTap={onCollectTap}
      />
      <SideButton
        icon={ZelvoThemeAssets.usePictures('icon_video_comment')}
        label={`评论 ${comment_count}`}
        text={comment_count}
        onTap={onCommentTap}
      />
      <SideButton icon={R.assetsImagesIconQorbixIconVideoShare} text={S.share} onTap={onShareTap} />
    </div>
  );
}

interface SideButtonProps {
  icon: string;
  /** The label for screen readers. Needed if `text` is just a number. */
  label?: string;
  isPressed?: boolean;
  text: string | number;
  onTap: () => void;
}

const SideButton = ({ icon, label, isPressed, text, onTap }: SideButtonProps) => (
  <Tappable class="flex flex-col items-center" aria-label={label} aria-pressed={isPressed} onTap={onTap}>
    <div class="mb-[5px] flex size-10 items-center justify-center rounded-full bg-IconBGTransparentColor">
      <AssetImage src={icon} class="size-5" />
    </div>
    <div class="text-sm">{text}</div>
  </Tappable>
);
