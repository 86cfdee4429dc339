import { UserInfoRequest } from '@/api/UserInfoRequest';
import { tellFailure } from '@/common/ask';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoMainDataEvent } from '@/core/events/ZelvoMainDataEvent';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoGraphicCombinationCellView } from '@/kit/ZelvoGraphicCombinationCellView';
import { ZelvoNoDotAutoBannerSwiperDelegate } from '@/kit/ZelvoSwiperDelegate';
import { ZelvoSwiperView } from '@/kit/ZelvoSwiperView';
import type { AdsenseModel } from '@/models/AdsenseModel';
import { pages } from '@/pages';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { pageStack } from '@/toolkit/pageStack';

const perPage = 10;

/** The shortcuts on the home page. They are in groups of ten, and the shopper can swipe between the groups. */
export function ZelvoHomeShortcutCellView({ homeShortcuts }: { homeShortcuts: AdsenseModel[] }) {
  const pageCount = Math.ceil(homeShortcuts.length / perPage);
  const hasTwoRows = homeShortcuts.length > perPage / 2;
  return (
    <ZelvoSwiperView
      class={`mx-2.5 overflow-hidden rounded-lg bg-WhiteColor ${hasTwoRows ? 'h-[195px]' : 'h-[100px]'}`}
      delegate={ZelvoNoDotAutoBannerSwiperDelegate(pageCount > 1)}
      itemCount={pageCount}
      itemBuilder={(page) => (
        <div class={`grid h-full grid-cols-5 ${hasTwoRows ? 'grid-rows-2' : ''}`}>
          {homeShortcuts.slice(page * perPage, (page + 1) * perPage).map(({ image, text, url }, index) => (
            <ZelvoGraphicCombinationCellView
              key={index}
              image={image}
              isNetwork
              size={48}
              name={text}
              textColor="var(--color-TextColor)"
              onTap={() => open(url)}
            />
          ))}
        </div>
      )}
    />
  );
}

/** The shortcuts that the module handles itself. All other shortcuts are links that the app opens. */
const actions = new Map<string, () => void>([
  ['heng_zhi_tree', () => withLogin(openTree)],
  ['barter', () => withLogin(() => void ZelvoBaseApp.showAndDismiss('normal', '敬请期待'))],
  ['vip', () => withLogin(() => void pageStack.push(<pages.VipCenterPage />))],
  ['news', () => changeTab('find', 'mobile_news')],
  ['category', () => changeTab('category')],
]);

function open(url: string) {
  const action = actions.get(url) ?? (() => new ZelvoNativePagePlugin().gotoNativePageOpenType({ url }));
  action();
}

const changeTab = (tab: string, place?: string) =>
  ZelvoEventBus.eventBus.fire(new ZelvoMainDataEvent('TAB_CHANGE', tab, place));

const openTree = oneAtATime(async () => {
  const page = pageStack.here;
  const asked = new UserInfoRequest({ token: ZelvoBaseApp.getToken() });
  const request = await ZelvoBaseApp.whileLoading(asked.handle());
  if (!request.isSuccess()) tellFailure(request, { failure: '请求失败' });
  else if (page?.isOnTop) {
    const tree = `${GlobalParams.current?.getTreeServer}/tree_index.php?act=index&user_id=${request.getDetail().id}`;
    pageStack.push(<pages.WebViewPage content={tree} isUrl />);
  }
});
