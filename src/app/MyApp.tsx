import type { VNode } from 'preact';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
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
import { ZelvoBaseConfig } from './ZelvoBaseConfig';

/** The value of `launchText` if the app provides no launch object. */
const noHost = '/';

/**
 * Timeout (ms) for the data of the first page. After that, the page is rendered without its data. The timeout must
 * be below 100 ms, because a toast appears 100 ms after a page requests it, and `ZelvoBaseApp` must be mounted by then.
 */
const firstDataTimeout = 80;

/** Timeout (ms) for reading the login from the credential store. Only used if the launch object contains no login. */
const loginTimeout = 1000;

/** Timeout (ms) for the files of the first page. After that, the failure page is shown. */
const filesTimeout = 8000;

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** The root view. Reads the launch object and opens the page that the app has requested. */
export const MyApp = view(() => new MyAppState());

class MyAppState extends ViewState<{ launchText: string }> {
  private routes = registeredRoutes();
  private hasHome = false;
  /** The login token that was in use when the first page was created. */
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
      // `redact` fails only if an object is nested extremely deeply. That can't be a launch object, so ignore it.
      return this.showHome();
    }
    ZelvoBaseConfig.init(map);
    const login = this.restoreToken();
    // If the launch object contains no login, wait for the credential store, so that the first page doesn't load its
    // data as a guest.
    await this.showHome(GlobalParams.current!.token ? undefined : Promise.race([login, wait(loginTimeout)]));
    await login;
    const { token, hasLoginChanged } = GlobalParams.current!;
    if (!hasLoginChanged && token !== this.user) beginAnew();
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

  /** Replaces the launch object's login token with the one from the credential store. */
  private async restoreToken() {
    const params = GlobalParams.current!;
    await params.restoreToken();
    if (params.token) ZelvoEventBus.eventBus.fire(new OLUserTokenRefreshEvent(true));
  }

  /** @param login A promise that settles when the login is known. The first page isn't created before that. */
  private async showHome(login?: Promise<unknown>) {
    const home = this.firstPage();
    const failure = <FailurePage again={() => this.showHome()} />;
    document.documentElement.dataset.look = AppStatusHolder.gCurrentThemeIndex === 1 ? 'night' : 'day';
    // If loading the files takes too long, show the failure page until they have been loaded.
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
    // Wait briefly for the page's data, so that the page doesn't have to be rendered twice.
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
    // The real page is on the screen now, so remove the prerendered page (see `tools/firstPage.ts`).
    document.querySelector('#first-frame')?.remove();
  }

  build() {
    // Render nothing until the first page is ready, because rendering an empty frame would only cost time.
    if (!this.hasHome) return null;
    return (
      <ZelvoBaseApp>
        <PageStackView />
      </ZelvoBaseApp>
    );
  }
}

/**
 * Closes all pages except the first, which starts again with a new state. This is needed after a sign-in or sign-out,
 * because the open pages were loaded for the previous user.
 */
function beginAnew() {
  pageStack.backToFirst();
  pageStack.rebuild(ZelvoBaseApp.getToken());
}

async function untilSent() {
  // This is a loop because the shopper might make more changes in the meantime.
  while (toSend.size) await Promise.allSettled(toSend.keys());
}

/** The value of `tapCount()` when the shopper last tried to leave. */
let lastAsked = -1;

/**
 * Closes the module. If changes are still being sent, first waits until the mall has responded and the shopper has had
 * time to read the result. If the shopper taps something in the meantime, the module stays open. If they press back
 * again, the module closes immediately.
 */
async function leave() {
  const asked = tapCount();
  const isNew = (setAt: number) => setAt > lastAsked;
  const isKept = [...toSend.values()].some(isNew);
  lastAsked = asked;
  if (isKept) {
    await ZelvoBaseApp.whileLoading(untilSent(), { text: '正在处理，再按一次返回可直接离开' });
    if (tapCount() !== asked) return;
    await ZelvoBaseApp.untilRead();
  }
  if (lastAsked === asked && !pageStack.canPop && !isSameExit('app')) ZelvoSystemNavigator.pop();
}

function reportPayment(argument: unknown) {
  const status = isObject(argument) ? argument.paystatus : undefined;
  if (status === 'yes' || status === 'no') ZelvoEventBus.eventBus.fire(new PayStatusModel(status === 'yes'));
}

/**
 * Parses the launch text. Returns undefined if the text isn't a JSON object. The error isn't logged, because it might
 * contain credentials.
 */
async function readLaunchObject(text: string): Promise<JsonObject | undefined> {
  try {
    const value = await parseJson(text);
    return isObject(value) ? value : undefined;
  } catch {
    return undefined;
  }
}
