import { ZelvoUserAvatarView } from '@/common/AvatarViews';
import { R } from '@/kit/R';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { ModalButton } from '@/toolkit/ModalButton';
import { InviteTeamTotalModel } from './InviteTeamTotalModel';
import type { Member, MemberProps } from './ZelvoMyTeamItemCellView';

/** Returns a member's totals for a period. If there are several entries for the period, the last entry counts. */
export const totalOf = ({ total }: Member, period: 'all' | 'last_month') =>
  total.findLast((one) => one?.date_type === period) ?? new InviteTeamTotalModel();

/** A dialog with a team member's recruits and income. A tap on the coloured header closes the dialog. */
export function ZelvoTeamVipDetailDailog({ member, since }: MemberProps) {
  const all = totalOf(member, 'all');
  return (
    <div class="relative w-[300px] max-w-[calc(100%-40px)]">
      <div class="overflow-hidden rounded-[10px] bg-WhiteColor text-center">
        <ModalButton
          class="min-h-[110px] w-full bg-RedButtonColor px-10 pt-11 pb-3 text-[17px] text-TextWhiteColor"
          action={{
            text: (
              <>
                <span class="min-w-0 truncate">{member.user_name}</span>
                <AssetImage
                  src={R.assetsImagesIconQorbixIconClose}
                  color="var(--color-TextWhiteColor)"
                  class="absolute top-3 right-3 size-4"
                />
              </>
            ),
          }}
        />
        <div class="px-3 py-5">
          <div class="text-[28px] leading-tight font-bold text-TextBlackColor">{all.recruit_count}</div>
          <ZelvoText class="mt-1" textColorType="description" fontSize={13}>
            队员数
          </ZelvoText>
          <div class="my-5 flex divide-x divide-LineColor">
            <Income of={totalOf(member, 'last_month')} label="上个月预计收入" />
            <Income of={all} label="累计收入" />
          </div>
          <ZelvoText textColorType="description" fontSize={12} maxLines={1}>
            加入时间：{since}
          </ZelvoText>
        </div>
      </div>
      <div class="absolute -top-9 left-1/2 transform-[translateX(-50%)]">
        <ZelvoUserAvatarView isLogin showBorder width={72} height={72} />
      </div>
    </div>
  );
}

const Income = ({ of, label }: { of: InviteTeamTotalModel; label: string }) => (
  <div class="min-w-0 flex-1 px-1">
    <div class="min-h-[1lh] text-base break-all text-TextBlackColor">{of.formatted_expected_income}</div>
    <ZelvoText class="mt-1" textColorType="description" fontSize={12}>
      {label}
    </ZelvoText>
  </div>
);
