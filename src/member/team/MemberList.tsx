import type { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { mallList } from '@/common/mallList';
import { RowsView } from '@/common/RowsView';
import { listMoreFooter } from '@/kit/ZelvoListMoreView';
import { ZelvoNoDataView } from '@/kit/ZelvoNoDataView';
import { S } from '@/texts/S';
import type { PagedList } from '@/toolkit/PagedList';
import { type Member, ZelvoMyTeamItemCellView } from './ZelvoMyTeamItemCellView';

export const memberList = <T extends Member>(newRequest: () => ZelvoPagedRequest<T, object>) =>
  mallList(newRequest, { id: (member) => member.user_id, failure: '请求失败' });

interface MemberListProps<T> {
  list: PagedList<T>;
  /** Returns the date to show for a member: when they joined or, in the leaderboard, when they last signed in. */
  since: (member: T) => string;
}

export function MemberList<T extends Member>({ list, since }: MemberListProps<T>) {
  return (
    <RowsView
      class="min-h-0 grow"
      list={list}
      footer={listMoreFooter}
      row={(member) => <ZelvoMyTeamItemCellView key={member.user_id} member={member} since={since(member)} />}
      empty={<ZelvoNoDataView text={S.no_content_yet} onTap={() => list.reload({ quiet: true })} />}
    />
  );
}
