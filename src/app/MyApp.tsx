import type { VNode } from 'preact';
import { AppStatusHolder } from '@/core/AppStatusHolder';
import { AppReturnEvent, watchReturns } from '@/core/appReturn';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { PayStatusModel } from '@/core/events/PayStatusModel';
import { GlobalParams } from '@/core/GlobalParams';
import { redact } from '@/core/redact';
import { textAsset } from '@/core/textAsset';
import { toSend } from '@/core/toSend';
import { answersUnderWay } from '@/core/underWay';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoPrint } from '@/core/ZelvoPrint';
import { ZelvoSystemNavigator } from '@/core/ZelvoSystemNavigator';
import { onHostCall } from '@/host/hostCalls';
import { isObject, type JsonObject, parseJson } from '@/models/json';
import { pages } from '@/pages';
import { AppLocaleConfig } from '@/texts/S';
import { fetchView } from '@/toolkit/lazyView';
import { PageStackView } from '@/toolkit/PageStackView';
import { pageStack } from '@/toolkit/pageStack';
import { isSameExit, tapCount } from '@/toolkit/taps';
import { ViewState, view } from '@/toolkit/view';
import { registeredRoutes } from './AppRoute';
import { FailurePage } from './FailurePage';
import { routeTable } from './routeTable';
import { ZelvoBaseApp } from './ZelvoBaseApp';
import { ZelvoBaseConfig } from './ZelvoBaseConfig';

/** What the host gives when it opened the module without a launch object. */
const noHost = '/';

/**
 * So long (ms) the first page waits for its data before it is drawn without. Less than the 100 after which the
 * page's first message needs the overlay.
 */
const firstDataTimeout = 80;

/** So long (ms) a start waits for the protected store when the launch object has no login. */
const loginTimeout = 1000;

/** So long (ms) a start waits for files before it owns up to it. */
const filesTimeout = 8000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The root: turns the launch text into configuration and shows the page that it names. */
export const MyApp = view(() => new MyAppState());

class MyAppState extends ViewState<{ launchText: string }> {
  private routes = registeredRoutes();
  private hasHome = false;
  /** The login with which the first page has begun. */
  private user?: string;

  override initState() {
    pageStack.onLastClosed = leave;
    pageStack.errorView = (_, again) => <FailurePage again={again} />;
    this.own(pageStack.takeBackKey());
    this.own(onHostCall('FlutterPayState', reportPayment));
    watchReturns();
    this.listen(AppReturnEvent, () => this.followLogin());
    this.start();
  }

  private async start() {
    const { launchText } = this.props;
    if (launchText === noHost) return this.startWithoutHost();
    const map = await readLaunchObject(launchText);
    if (!map) return this.showHome();
    try {
      console.log(`[blog] 初始化传入数据：${redact(map)}`);
    } catch {
      // Nested deeper than anything can be written, it is no launch object either.
      return this.showHome();
    }
    ZelvoBaseConfig.init(map);
    const login = this.restoreToken();
    // The store alone may know the login, and without it the first page would ask for its data as nobody.
    await this.showHome(GlobalParams.current!.token ? undefined : Promise.race([login, wait(loginTimeout)]));
    await login;
    const { token, isTokenNew } = GlobalParams.current!;
    if (!isTokenNew && token !== this.user) beginAnew();
  }

  private async followLogin() {
    if (!(await GlobalParams.current?.followApp())) return;
    beginAnew();
    ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(!!ZelvoBaseApp.getToken()));
  }

  private async startWithoutHost() {
    await this.showHome();
    const map = await readLaunchObject(await textAsset('fake/route.json'));
    if (!map) return;
    ZelvoBaseConfig.init(map);
    await this.restoreToken();
    await this.showHome();
  }

  /** The token of the protected store takes the place of the one that came with the launch. */
  private async restoreToken() {
    const params = GlobalParams.current!;
    await params.restoreToken();
    if (params.token) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
  }

  /** @param login The page is made when that is known. */
  private async showHome(login?: Promise<unknown>) {
    const home = this.firstPage();
    const failure = <FailurePage again={() => this.showHome()} />;
    document.documentElement.dataset.look = AppStatusHolder.gCurrentThemeIndex === 1 ? 'night' : 'day';
    // Files that come after all take the place of that page.
    const giveUp = setTimeout(() => this.draw(failure), filesTimeout);
    try {
      await Promise.all([
        AppLocaleConfig.load(GlobalParams.current?.getLocale?.languageCode),
        fetchView(home),
        login,
      ]);
    } catch (error) {
      console.error(error);
      this.draw(failure);
      return;
    } finally {
      clearTimeout(giveUp);
    }
    const { seeThrough } = routeTable[GlobalParams.current?.getRoute ?? ''] ?? {};
    this.user = GlobalParams.current?.token;
    pageStack.setHome(home, { seeThrough });
    // A quick answer is drawn at once, instead of after a page without it.
    await Promise.race([answersUnderWay(), wait(firstDataTimeout)]);
    this.draw();
  }

  private draw(home?: VNode) {
    if (home) pageStack.setHome(home);
    this.setState(() => (this.hasHome = true));
  }

  private firstPage(): VNode {
    const name = GlobalParams.current?.getRoute;
    try {
      if (name !== undefined && this.routes.hasRoute(name)) return this.routes.getRoute(name);
    } catch (error) {
      ZelvoPrint.log(`Unknown exception: ${error}`);
    }
    return <pages.UnKnowRoutePage />;
  }

  override didUpdate() {
    // The page itself has taken the place of its drawing (tools/firstPage.ts).
    document.querySelector('#first-frame')?.remove();
  }

  build() {
    // Before that there is nothing to draw, and an empty frame would only cost time.
    if (!this.hasHome) return null;
    return (
      <ZelvoBaseApp>
        <PageStackView />
      </ZelvoBaseApp>
    );
  }
}

/** For another user. What is open is about somebody else's things, or asks a guest to sign in. */
function beginAnew() {
  pageStack.backToFirst();
  pageStack.rebuild(ZelvoBaseApp.getToken());
}

async function untilSent() {
  // Who waits may set more.
  while (toSend.size) await Promise.allSettled(toSend.keys());
}

/** How often the shopper had tapped when he last asked to leave. */
let lastAsked = -1;

/**
 * Gives the screen back to the app, once the mall has heard of all that was set here and the shopper has read what came
 * of it. Who goes on here meanwhile stays, and who asks again isn't kept any longer.
 */
async function leave() {
  const asked = tapCount();
  const isNew = (setAt: number) => setAt > lastAsked;
  const isKept = [...toSend.values()].some(isNew);
  lastAsked = asked;
  if (isKept) {
    await ZelvoBaseApp.whileLoading(untilSent(), { text: '请稍候，再次返回可直接离开' });
    if (tapCount() !== asked) return;
    await ZelvoBaseApp.untilRead();
  }
  if (lastAsked === asked && !pageStack.canPop && !isSameExit('app')) ZelvoSystemNavigator.pop();
}

function reportPayment(argument: unknown) {
  const status = isObject(argument) ? argument.paystatus : undefined;
  if (status === 'yes' || status === 'no') ZelvoEventBus.eventBus.fire(new PayStatusModel(status === 'yes'));
}

/** None for anything but a JSON object; the text itself may hold credentials and is never shown. */
async function readLaunchObject(text: string): Promise<JsonObject | undefined> {
  try {
    const value = await parseJson(text);
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
