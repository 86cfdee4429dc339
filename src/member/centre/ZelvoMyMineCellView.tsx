import { ZelvoUserAvatarView } from '@/common/AvatarViews';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import type { UserInfo } from '@/models/UserInfo';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';

const groups: Record<number, string> = { 1: '公职人员', 2: '商户' };

/** The top of the account page: the shopper's picture and name, and links to their profile, cart and messages. */
export function ZelvoMyMineCellView({ user }: { user?: UserInfo }) {
  const isSignedIn = ZelvoBaseApp.getToken() !== '';
  return (
    <Tappable
      class="flex min-h-[95px] items-center gap-2.5 bg-WhiteColor pr-2.5 pl-[15px]"
      aria-label="个人资料"
      onTap={() => withLogin(() => pageStack.push(<pages.ZelvoUserCenterPage />))}
    >
      <ZelvoUserAvatarView width={60} height={60} isLogin={isSignedIn} avatarUrl={user?.user_picture} />
      <div class="min-w-0 grow">
        {/* For a signed-in shopper, this line stays empty until their name has been loaded. */}
        <div class="min-h-[1lh] truncate text-[17px] text-TextBlackColor">
          {user?.nick_name ?? (isSignedIn ? '' : '未登录')}
        </div>
        {isSignedIn ? (
          <div class="mt-1 inline-flex items-center gap-1 rounded-full bg-CommonBGColor px-2 text-[11px] leading-[18px] text-TextColor">
            <AssetImage src={R.assetsImagesOrluneMineVipIcon} class="size-3" />
            {groups[user?.group_type ?? 0] ?? '会员'}
          </div>
        ) : (
          <div class="mt-1 text-[11px] leading-[18px] text-TextColor">点击登陆</div>
        )}
      </div>
      <IconButton
        icon={R.assetsImagesOrluneMineShopCart}
        label="购物车"
        onTap={() => withLogin(() => pageStack.push(<pages.ZelvoShoppingCartPage />))}
      />
      <IconButton
        icon={R.assetsImagesOrluneMineXiaoxi}
        label="消息"
        onTap={() => withLogin(() => pageStack.push(<pages.NotificationSummaryListPage />))}
      />
    </Tappable>
  );
}

const IconButton = ({ icon, label, onTap }: { icon: string; label: string; onTap: () => void }) => (
  <Tappable class="p-2" aria-label={label} onTap={() => onTap()}>
    <AssetImage src={icon} class="size-[27px]" />
  </Tappable>
);
