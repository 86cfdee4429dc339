import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { InviteTeamRankRequest } from './InviteTeamRankRequest';
import { MemberList, memberList } from './MemberList';

const boards = [
  { type: 'activation', label: '活跃时间' },
  { type: 'income_7days', label: '近七日预估佣金' },
  { type: 'recruit_7days', label: '近七日拉新' },
];

/** The leaderboard of the shopper's team, with a tab for each ranking. */
export const ZelvoLeaderBoardCellPage = view(() => new LeaderBoardCellPageState());

class LeaderBoardCellPageState extends ViewState {
  private tabs = new TabController(boards.length);

  build() {
    return (
      <div class="flex h-full flex-col bg-CommonBGColor">
        <TabStrip
          controller={this.tabs}
          labels={boards.map(({ label }) => label)}
          class="shrink-0 bg-WhiteColor"
          tabClass="min-h-11 px-1 text-center text-sm aria-selected:text-ThemeColor"
          markClass="h-0.5 w-full bg-ThemeColor"
        />
        <TabPages
          controller={this.tabs}
          keep={false}
          class="min-h-0 grow"
          page={(index) => <ZelvoMyTeamCellCellPage type={boards[index]!.type} />}
        />
      </div>
    );
  }
}

const ZelvoMyTeamCellCellPage = view(() => new MyTeamCellCellPageState());

class MyTeamCellCellPageState extends ViewState<{ type: string }> {
  private members = memberList(
    () => new InviteTeamRankRequest({ token: ZelvoBaseApp.getToken(), type: this.props.type }),
  );

  override initState() {
    this.members.reload();
  }

  build() {
    return <MemberList list={this.members} since={({ last_login_time }) => last_login_time} />;
  }
}
