import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';

interface Comment {
  user_picture?: string;
  user_name?: string;
  add_time?: string;
  content?: string;
  img_url?: string[];
}

/** A customer's review of a store or a voucher, with photos. */
export function CommentItem({ comment }: { comment: Comment }) {
  const { user_picture, user_name, add_time, content, img_url = [] } = comment;
  return (
    <div class="px-[15px] pt-[15px]">
      <div class="flex items-center gap-2.5">
        <ZelvoCacheNetImageView url={user_picture} class="size-[35px] rounded-full" hidePlaceholder />
        <ZelvoText class="min-w-0 grow" textColorType="title" fontSize={12} isBold maxLines={1}>
          {user_name}
        </ZelvoText>
        <ZelvoText class="shrink-0" textColorType="description" fontSize={10}>
          {add_time}
        </ZelvoText>
      </div>
      <ZelvoText class="mt-2.5" textColorType="title" fontSize={13}>
        {content}
      </ZelvoText>
      {img_url.length > 0 && (
        <div class="mt-2.5 grid grid-cols-3 gap-[7.5px]">
          {img_url.map((url, index) => (
            <ZelvoCacheNetImageView
              key={index}
              url={url}
              class="aspect-square rounded-[5px] bg-CommonBGColor"
            />
          ))}
        </div>
      )}
    </div>
  );
}
