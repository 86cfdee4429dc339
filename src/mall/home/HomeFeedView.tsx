import type { ComponentChild } from 'preact';
import type { HomeFeed } from '@/models/HomeFeed';
import { ZelvoHomeCarouselCellView } from './ZelvoHomeCarouselCellView';
import { ZelvoHomeShortcutCellView } from './ZelvoHomeShortcutCellView';
import { ZelvoHomeZupoGoodsGroup } from './ZelvoHomeZupoGoodsGroup';
import { ZelvoHomeZupoSellingWeek } from './ZelvoHomeZupoSellingWeek';

/**
 * The views for the sections of the home page. The keys are the mall's names for the sections. A section that isn't
 * listed here is hidden, or shown as part of another section.
 */
const views = new Map<string, (feed: HomeFeed, isFirst: boolean) => ComponentChild>([
  [
    'home_shortcut',
    ({ shortcutList }) =>
      shortcutList.length > 0 && <ZelvoHomeShortcutCellView homeShortcuts={shortcutList} />,
  ],
  [
    'home_cycleimage',
    ({ cycleImageList }, isFirst) =>
      cycleImageList.length > 0 && (
        <ZelvoHomeCarouselCellView homeCycleImages={cycleImageList} isColorPicking={isFirst} />
      ),
  ],
  [
    'hot_goods',
    ({ hotGoodsList, newGoodsList, promoteGoodsList, toutiaoList }) => (
      <>
        {hotGoodsList.length > 0 && <ZelvoHomeZupoSellingWeek hotGoods={hotGoodsList} />}
        <ZelvoHomeZupoGoodsGroup
          newGoods={newGoodsList}
          promoteGoods={promoteGoodsList}
          toutiaos={toutiaoList}
        />
      </>
    ),
  ],
]);

/** The home page. The mall determines the order of the sections. */
export const HomeFeedView = ({ feed }: { feed: HomeFeed }) => (
  <div class="flex flex-col gap-2.5 pb-2.5">
    {feed.moduleList.map((module, index) => views.get(module)?.(feed, index === 0))}
  </div>
);
