import type { UserInfoModel } from '@/models/UserInfoModel';
import { S } from '@/texts/S';
import type { Loaded } from '@/toolkit/Loaded';
import { Spinner } from '@/toolkit/Spinner';
import { Tappable } from '@/toolkit/Tappable';

/**
 * Shows the shopper's balance, which is dimmed while a new value is loading. If loading fails, shows a link to try
 * again.
 */
export function Balance({ user }: { user: Loaded<UserInfoModel> }) {
  const { value, state } = user;
  if (state === 'failed')
    return (
      <Tappable class="-my-2 inline-block py-2 text-sm font-normal text-action" onTap={() => user.reload()}>
        {S.no_data}
      </Tappable>
    );
  if (state === 'there' || !value) return value?.formated_user_money;
  return (
    <span class="inline-flex items-center gap-2">
      <span class="opacity-40">{value.formated_user_money}</span>
      <Spinner class="size-4" />
    </span>
  );
}
