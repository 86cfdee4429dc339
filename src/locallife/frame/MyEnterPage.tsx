import type { VNode } from 'preact';
import { fetched } from '@/common/fetched';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { R } from '@/kit/R';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { phoneSystem } from '@/platform/phoneSystem';
import { AssetImage } from '@/toolkit/AssetImage';
import { fetchView } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { TabController } from '@/toolkit/TabController';
import { TabPages, tabOf } from '@/toolkit/TabPages';
import { TabStrip } from '@/toolkit/TabStrip';
import { startState, ViewState, view } from '@/toolkit/view';
import { HomePage } from '../home/HomePage';
import { FetchedTab } from './FetchedTab';

/** Loads the code that opens the app's own pages. This code isn't needed at startup. */
const app = () => import('@/core/ZelvoNativePagePlugin');

const tabs = [
  { label: '首页', icon: R.assetsImagesOrluneHome, view: () => <HomePage /> },
  { label: '生活', icon: R.assetsImagesOrluneLifeZone, view: () => <pages.LifeZonePage /> },
  { label: '购物', icon: R.assetsImagesOrluneShop, view: () => <pages.OLMallHomePage /> },
  { label: '我的', icon: R.assetsImagesOrluneMine, view: () => <pages.ZelvoMinePage /> },
];

/** The main page of the nearby-stores edition. It has four tabs, and the tab bar is at the bottom. */
export const MyEnterPage = view(() => new MyEnterPageState());

class MyEnterPageState extends ViewState {
  private tabs = new TabController(tabs.length);
  private shown = 0;
  /** The page in the first tab. It is created early, so that its first requests are sent as soon as possible. */
  private firstHome?: VNode = <HomePage />;

  override initState() {
    startState(
      this.firstHome,
      tabOf(this.route, () => this.shown === 0),
    );
    this.own(this.tabs.listen((index) => this.turnTo(index)));
    this.route.backGuard = () => this.leaveForLauncher();
  }

  override didMount() {
    // Load the code for the other tabs and for the back key in advance. Then the tabs open faster, and the back key
    // works even without a connection.
    this.after(1500, () => {
      app().catch(() => {});
      for (const { view } of tabs) fetchView(view())?.catch(() => {});
    });
  }

  private turnTo(index: number) {
    if (index === this.shown) return;
    this.setState(() => (this.shown = index));
    // This event makes the home page and the last tab reload the user's data, which may be out of date.
    if (index === tabs.length - 1) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
  }

  /** Sends the app to the background when the shopper presses Android's back key, instead of closing this page. */
  private leaveForLauncher() {
    if (pageStack.canPop || phoneSystem() !== 'android') return false;
    fetched(app()).then((code) => code && new code.ZelvoNativePagePlugin().gotoLauncher());
    return true;
  }

  private page(index: number) {
    const view = (index === 0 && this.firstHome) || tabs[index]!.view();
    this.firstHome = undefined;
    return <FetchedTab page={view} />;
  }

  build() {
    return (
      <ZelvoScaffold
        body={<TabPages controller={this.tabs} page={(index) => this.page(index)} />}
        bottomBar={
          <TabStrip
            index={this.shown}
            class="border-t border-hairline bg-WhiteColor"
            tabClass="py-1.5 text-[11px] text-TextHintColor aria-selected:text-action"
            labels={tabs.map(({ label, icon }) => (
              <div key={label} class="flex flex-col items-center gap-0.5">
                <AssetImage src={icon} color="currentColor" class="size-6" />
                {label}
              </div>
            ))}
            onTap={(index) => this.tabs.jumpTo(index)}
          />
        }
      />
    );
  }
}
