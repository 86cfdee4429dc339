import { credentials } from '@/host/credentials';
import { isObject, type JsonObject } from '@/models/json';
import type { UserInfo } from '@/models/UserInfo';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { AppStatusHolder } from './AppStatusHolder';
import { UserInfoManager } from './UserInfoManager';

export type SkinMode = 'normal' | 'night';

export interface Locale {
  languageCode: string;
  countryCode: string;
}

const tokenKey = 'Token';

const asText = (value: unknown) => (typeof value === 'string' ? value : '');

/** The launch object of the host, read with a default for everything that it lacks, and the login token. */
export class GlobalParams {
  /** The parameters of this start; none until the launch object has been read. */
  static current?: GlobalParams;

  baseMap?: JsonObject;
  browseHistoryCount = 0;
  /** The user as the mall last told it. */
  userInfo?: UserInfo;
  private currentToken = '';
  /** The shopper has signed in or out here, and the pages have heard of it. */
  isTokenNew = false;
  /** The time (ms) of the latest login in this run; 0 if there was none. */
  signedInAt = 0;

  initParams(map: JsonObject) {
    this.baseMap = map;
    this.browseHistoryCount = Number(map.browse_history_count) || 0;
    this.currentToken = asText(map.token);
    if (isObject(map.user_info)) UserInfoManager.setupUserInfoWithMap(map.user_info);
    else UserInfoManager.userInfoModel = undefined;
    this.applyLookAndLanguage();
  }

  /** An unknown language or look leaves what is in force. */
  private applyLookAndLanguage() {
    const locale = this.getLocale;
    if (locale?.languageCode === 'en' && !locale.countryCode) AppStatusHolder.gCurrentSupportLocale = 2;
    else if (locale?.languageCode === 'zh' && locale.countryCode === 'CN')
      AppStatusHolder.gCurrentSupportLocale = 1;
    if (this.getSkinMode === 'night') AppStatusHolder.gCurrentThemeIndex = 1;
  }

  get token() {
    return this.currentToken;
  }

  /** Keeps the token for this run and, in the protected store, for the next ones. */
  set token(token: string | undefined) {
    this.change(token ?? '');
    if (token === undefined) credentials.delete(tokenKey);
    else credentials.write(tokenKey, token);
  }

  /** What is known of another user goes. */
  private change(token: string) {
    if (this.currentToken !== token) {
      this.userInfo = undefined;
      UserInfoManager.userInfoModel = undefined;
      if (token) this.signedInAt = performance.now();
    }
    this.currentToken = token;
    this.isTokenNew = true;
  }

  /**
   * Drops a token that the mall has refused, or takes over a newer one that another view of the module has stored.
   * Returns true if the shopper has lost a login in this run; a guest from the start has none to lose.
   */
  async dropToken() {
    const refused = this.currentToken;
    const stored = await credentials.read(tokenKey).catch(() => undefined);
    if (this.currentToken === refused) {
      if (stored && stored !== refused) this.change(stored);
      else if (refused) this.token = '';
    }
    return this.isTokenNew && !this.currentToken;
  }

  /**
   * Takes over what the protected store holds; nothing there means signed out. A store that fails says nothing, and
   * one that answers after a login or logout comes too late. An app without a store names the login itself: who
   * signed in here before is forgotten then.
   */
  async restoreToken() {
    if (this.currentToken && !credentials.areOfApp) return credentials.delete(tokenKey);
    try {
      const stored = (await credentials.read(tokenKey)) ?? '';
      if (this.isTokenNew || stored === this.currentToken) return;
      // The app has told of somebody else. One that names no login leaves that to the store.
      if (this.currentToken || !stored) UserInfoManager.userInfoModel = undefined;
      this.currentToken = stored;
    } catch {}
  }

  /** Whether the app has signed the shopper in or out meanwhile, on a page of its own: its login counts then. */
  async followApp() {
    const before = this.currentToken;
    const stored = credentials.areOfApp ? await credentials.read(tokenKey).catch(() => before) : before;
    if (this.currentToken !== before || (stored ?? '') === before) return false;
    this.change(stored ?? '');
    return true;
  }

  get getRoute() {
    return asText(this.baseMap?.route);
  }
  get getBaseUrl() {
    return asText(this.baseMap?.api);
  }
  get getApiKey() {
    return asText(this.baseMap?.api_key);
  }
  get getApiVersion() {
    return asText(this.baseMap?.api_version);
  }
  get getAreaId() {
    return asText(this.baseMap?.area_id);
  }
  /** The name of the server that sends notices; without one there are none. */
  get getNoticeHost() {
    return asText(this.baseMap?.notice_host);
  }
  /** Where the value tree's pages and its payment service lie, without a slash at the end. */
  get getTreeServer() {
    return asText(this.baseMap?.tree_server).replace(/\/+$/, '');
  }
  /** The app's page in the iOS app store. */
  get getStorePage() {
    return asText(this.baseMap?.store_page);
  }
  get getDeviceUdid() {
    const device = this.baseMap?.device;
    return isObject(device) ? asText(device.device_udid) : '';
  }
  get getLocale(): Locale | undefined {
    const locale = this.baseMap?.locale;
    if (!isObject(locale) || !asText(locale.languageCode)) return undefined;
    return { languageCode: asText(locale.languageCode), countryCode: asText(locale.countryCode) };
  }
  get getSkinMode(): SkinMode {
    return this.baseMap?.skin_mode === 'night' ? 'night' : 'normal';
  }
  get getNativeScreenWidth() {
    return this.native('screen_width');
  }
  get getNativeScreenHeight() {
    return this.native('screen_height');
  }
  get getNativeStatusBarHeight() {
    return this.native('status_bar_height');
  }

  private native(key: string) {
    const native = this.baseMap?.native;
    return isObject(native) ? ZelvoModelDataParseUtil.parseDouble(native[key]) : 0;
  }
}
