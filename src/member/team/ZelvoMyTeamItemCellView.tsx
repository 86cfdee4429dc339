import { ZelvoUserAvatarView } from '@/common/AvatarViews';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { showDialog } from '@/toolkit/showDialog';
import { Tappable } from '@/toolkit/Tappable';
import type { InviteTeamListModel } from './InviteTeamListModel';
import { totalOf, ZelvoTeamVipDetailDailog } from './ZelvoTeamVipDetailDailog';

export type Member = Pick<InviteTeamListModel, 'user_id' | 'user_name' | 'user_picture' | 'total'>;

export interface MemberProps {
  member: Member;
  /** When the member joined or, in the leaderboard, when they last signed in. */
  since: string;
}

/**
 * A list row for a team member, with the number of people that the member has recruited. A tap on the number opens a
 * dialog with more details.
 */
export function ZelvoMyTeamItemCellView({ member, since }: MemberProps) {
  const open = () =>
    showDialog(<ZelvoTeamVipDetailDailog member={member} since={since} />, { dismissible: false });
  return (
    <div data-member class="mx-2.5 mt-2.5 flex items-center gap-2.5 rounded-[10px] bg-WhiteColor pl-[15px]">
      <ZelvoUserAvatarView
        isLogin={!!ZelvoBaseApp.getToken()}
        avatarUrl={member.user_picture}
        width={45}
        height={45}
      />
      <div class="min-w-0 grow py-3">
        <ZelvoText textColorType="title" maxLines={1}>
          {member.user_name}
        </ZelvoText>
        <ZelvoText class="mt-0.5" textColorType="description" fontSize={12} maxLines={2}>
          加入时间：<span class="inline-block">{since}</span>
        </ZelvoText>
      </div>
      <Tappable
        class="flex shrink-0 items-center gap-1 py-5 pr-[15px] text-sm text-TextBlackColor"
        onTap={open}
      >
        已推荐{totalOf(member, 'all').recruit_count}人
        <AssetImage
          src={R.assetsImagesIconQorbixIconHeaderRightArrow}
          color="var(--color-TextColor)"
          class="size-3.5"
        />
      </Tappable>
    </div>
  );
}
