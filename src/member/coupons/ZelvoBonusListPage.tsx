import { askForList } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { BonusModel } from '@/models/BonusModel';
import { S } from '@/texts/S';
import { wholeList } from '@/toolkit/PagedList';
import { TabController } from '@/toolkit/TabController';
import { TabPages } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoBonusListCellPage } from './ZelvoBonusListCellPage';

/** The mall's names for the states of a coupon, in the order of the tabs. */
const bonusTypes = ['allow_use', 'is_used', 'expired'] as const;

export type BonusType = (typeof bonusTypes)[number];

/** The page with the shopper's coupons. Unused, used and expired coupons each have a tab. */
export const ZelvoBonusListPage = view(() => new BonusListPageState());

class BonusListPageState extends ViewState {
  private tabs = new TabController(bonusTypes.length);
  private lists = bonusTypes.map((bonus_type) =>
    wholeList(() =>
      askForList(
        BonusModel,
        'user/bonus',
        { token: ZelvoBaseApp.getToken(), bonus_type },
        { failure: '请求失败' },
      ),
    ),
  );

  build() {
    return (
      <ZelvoScaffold
        appBar={
          <ZelvoAppBar
            titleString={S.red_packet}
            bottom={
              <TabStrip
                controller={this.tabs}
                labels={[S.unused, S.used, S.expired]}
                class="h-10"
                tabClass="text-[15px] text-TextHintColor aria-selected:text-ThemeColor"
                markClass="h-[3px] w-full rounded-full bg-ThemeColor"
              />
            }
          />
        }
        body={
          <TabPages
            controller={this.tabs}
            keep={false}
            page={(index) => (
              <ZelvoBonusListCellPage type={bonusTypes[index]!} coupons={this.lists[index]!} />
            )}
          />
        }
      />
    );
  }
}
