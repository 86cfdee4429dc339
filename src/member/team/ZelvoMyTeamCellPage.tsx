import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ViewState, view } from '@/toolkit/view';
import { InviteTeamListModel } from './InviteTeamListModel';
import { MemberList, memberList } from './MemberList';

class InviteTeamListRequest extends ZelvoPagedRequest<InviteTeamListModel, Params<'parent_id'>> {
  endpoint = 'invite/team/list';
  protected model = InviteTeamListModel;
}

/** The list of the shopper's team members. The app passes in the number of members that is shown above the list. */
export const ZelvoMyTeamCellPage = view(() => new MyTeamCellPageState());

class MyTeamCellPageState extends ViewState<{ recruitCount?: string }> {
  private members = memberList(() => new InviteTeamListRequest({ token: ZelvoBaseApp.getToken() }));

  override initState() {
    this.members.reload();
  }

  build() {
    return (
      <div class="flex h-full flex-col bg-CommonBGColor">
        <div class="shrink-0 bg-ThemeColor pt-3 pb-5 text-center text-TextWhiteColor">
          我的队员
          {/* Hidden in the prerendered page, because the number isn't known yet. */}
          <div class="min-h-[1lh] text-[32px] leading-snug font-bold in-[#first-frame]:invisible">
            {this.props.recruitCount ?? '0'}
          </div>
        </div>
        <MemberList list={this.members} since={({ add_time }) => add_time} />
      </div>
    );
  }
}
