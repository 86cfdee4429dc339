import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';

interface AvatarSize {
  width: number | string;
  height: number | string;
  /** Whether the picture has a white ring around it. */
  showBorder?: boolean;
}

export function ZelvoUserAvatarView({
  isLogin,
  avatarUrl,
  ...size
}: AvatarSize & { isLogin: boolean; avatarUrl?: string }) {
  const none = isLogin
    ? R.assetsImagesIconQorbixIconNotAvatarProfile
    : R.assetsImagesIconQorbixIconNotLoginProfile;
  return <Avatar {...size} url={avatarUrl} none={none} />;
}

export function ZelvoSellerAvatarView({ logoUrl, ...size }: AvatarSize & { logoUrl?: string }) {
  return <Avatar {...size} url={logoUrl} none={R.assetsImagesIconQorbixNormalIconNoData} />;
}

function Avatar({ width, height, showBorder, url, none }: AvatarSize & { url?: string; none: string }) {
  return (
    <div
      class={`shrink-0 overflow-hidden rounded-[50%] bg-white ${showBorder ? 'p-[1.5px]' : ''}`}
      style={{ width, height }}
    >
      <div class="size-full overflow-hidden rounded-[50%]">
        {url ? (
          <ZelvoCacheNetImageView url={url} class="size-full" />
        ) : (
          <img class="size-full object-cover" src={none} alt="" />
        )}
      </div>
    </div>
  );
}
