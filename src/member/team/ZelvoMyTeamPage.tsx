import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { MyCupertinoSegmentedControl } from '@/toolkit/MyCupertinoSegmentedControl';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoLeaderBoardCellPage } from './ZelvoLeaderBoardCellPage';
import { ZelvoMyTeamCellPage } from './ZelvoMyTeamCellPage';

/**
 * The selected tab and the number of members. They are kept while the module runs, so that the page reopens as the
 * shopper left it.
 */
const kept: { shown: 'team' | 'board'; recruitCount?: string } = { shown: 'team' };

/** The page about the shopper's team: the people that they have invited to the mall, and a leaderboard. */
export const ZelvoMyTeamPage = view(() => new MyTeamPageState());

class MyTeamPageState extends ViewState {
  override initState() {
    const { params } = ZelvoBaseApp.getBaseMap();
    if (isObject(params)) kept.recruitCount = ZelvoModelDataParseUtil.parseString(params.recruit_count);
  }

  build() {
    const { shown, recruitCount } = kept;
    const isTeam = shown === 'team';
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          <ZelvoAppBar
            backgroundColor={isTeam ? 'var(--color-ThemeColor)' : undefined}
            title={
              <MyCupertinoSegmentedControl
                segments={[
                  ['team', <Caption key="team" text="我的团队" />],
                  ['board', <Caption key="board" text="排行榜" />],
                ]}
                groupValue={shown}
                onValueChanged={(value) => this.setState(() => (kept.shown = value))}
                selectedColor="var(--color-ThemeColor)"
                unselectedColor={isTeam ? 'var(--color-TextWhiteColor)' : 'var(--color-RechargeBGColor)'}
                borderColor="var(--color-WhiteColor)"
                radius={20}
              />
            }
          />
        }
        body={isTeam ? <ZelvoMyTeamCellPage recruitCount={recruitCount} /> : <ZelvoLeaderBoardCellPage />}
      />
    );
  }
}

const Caption = ({ text }: { text: string }) => <div class="px-4 py-1 text-sm">{text}</div>;
