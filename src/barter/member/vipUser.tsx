import { R } from '@/kit/R';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { AssetImage } from '@/toolkit/AssetImage';
import type { Loaded } from '@/toolkit/Loaded';
import type { UserLevelModel } from '../models/vipModels';
import { growthOf } from './growthOf';

export const VipUser = ({ user }: { user?: UserInfoModel }) => (
  <div class="relative flex min-h-[45px] items-center gap-2.5 px-3 text-white">
    <ZelvoCacheNetImageView url={user?.avatar_img} class="size-[45px] shrink-0 rounded-full" />
    <div class="min-w-0 grow">
      <div class="truncate text-base">{user?.name}</div>
      {user?.rank_name && (
        <div class="mt-0.5 w-fit max-w-full truncate rounded-full border border-white/80 px-2 text-[11px]">
          {user.rank_name}
        </div>
      )}
    </div>
    <AssetImage src={R.assetsImagesIconZupoShoelog} class="size-[45px]" />
  </div>
);

/** Shows the shopper's progress towards the next membership level. Space is reserved while the data is loading. */
export function VipGrowth({ level: { value, state } }: { level: Loaded<UserLevelModel> }) {
  const target = value?.level?.[0];
  if (!target) return <div class={state === 'loading' ? 'h-[62px]' : 'h-2.5'} />;
  const { progress, advice, share } = growthOf(target, value.user_money);
  return (
    // The shadow keeps the text readable on light parts of the background.
    <div class="relative px-3 py-3 text-xs text-white [text-shadow:0_0_3px_#b81830,0_0_6px_#b81830]">
      <div class="flex flex-wrap justify-between gap-x-3">
        <span>{progress}</span>
        <span class="text-white/95">{advice}</span>
      </div>
      <div class="mt-2 h-3.5 overflow-hidden rounded-full bg-white/50">
        <div class="h-full rounded-full bg-[#fdddba]" style={{ width: `${share * 100}%` }} />
      </div>
    </div>
  );
}
