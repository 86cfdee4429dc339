import type { ComponentChild } from 'preact';
import type { HomeFeed } from '@/models/HomeFeed';
import { ZelvoHomeCarouselCellView } from './ZelvoHomeCarouselCellView';
import { ZelvoHomeShortcutCellView } from './ZelvoHomeShortcutCellView';
import { ZelvoHomeZupoGoodsGroup } from './ZelvoHomeZupoGoodsGroup';
import { ZelvoHomeZupoSellingWeek } from './ZelvoHomeZupoSellingWeek';

/**
 * The views for the sections, by the mall's names. Sections that are missing here are hidden or part of another one.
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

/** The mall's home page. The mall decides the order of its sections. */
export const HomeFeedView = ({ feed }: { feed: HomeFeed }) => (
  <div class="flex flex-col gap-2.5 pb-2.5">
    {feed.moduleList.map((module, index) => views.get(module)?.(feed, index === 0))}
  </div>
);
