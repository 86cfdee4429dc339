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

/** The launch object from the app, with a default for every missing key, and the login token. */
export class GlobalParams {
  /** The instance in use; undefined until the launch object has been read. */
  static current?: GlobalParams;

  baseMap?: JsonObject;
  browseHistoryCount = 0;
  /** The signed-in user's record, as the mall last sent it. */
  userInfo?: UserInfo;
  private currentToken = '';
  /** Whether the login has changed since startup. Restoring the stored login doesn't count. */
  hasLoginChanged = false;
  /** When the shopper last signed in (`performance.now()`); 0 if they haven't since startup. */
  signedInAt = 0;

  initParams(map: JsonObject) {
    this.baseMap = map;
    this.browseHistoryCount = Number(map.browse_history_count) || 0;
    this.currentToken = asText(map.token);
    if (isObject(map.user_info)) UserInfoManager.setupUserInfoWithMap(map.user_info);
    else UserInfoManager.userInfoModel = undefined;
    this.applyLookAndLanguage();
  }

  /** Sets the theme and the language. Unknown values change nothing. */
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

  /** Also saves the token in the protected store, for the next startup. */
  set token(token: string | undefined) {
    this.setToken(token ?? '');
    if (token === undefined) credentials.delete(tokenKey);
    else credentials.write(tokenKey, token);
  }

  /** Sets the token. If it is a different one, the data of the last user is removed. */
  private setToken(token: string) {
    if (this.currentToken !== token) {
      this.userInfo = undefined;
      UserInfoManager.userInfoModel = undefined;
      if (token) this.signedInAt = performance.now();
    }
    this.currentToken = token;
    this.hasLoginChanged = true;
  }

  /**
   * Drops a token that the mall has refused, or replaces it with a newer one that another view of the module has
   * stored. Returns true if the shopper is now signed out, but false if they have been a guest since startup.
   */
  async dropToken() {
    const refused = this.currentToken;
    const stored = await credentials.read(tokenKey).catch(() => undefined);
    if (this.currentToken === refused) {
      if (stored && stored !== refused) this.setToken(stored);
      else if (refused) this.token = '';
    }
    return this.hasLoginChanged && !this.currentToken;
  }

  /**
   * Replaces the token of the launch object with the one in the protected store; if there is none, the shopper is
   * signed out. Nothing changes if the store fails, or if the shopper signs in or out before it answers. If the app has
   * no store but sends a token, that token is used, and the one in the module's own store is deleted.
   */
  async restoreToken() {
    if (this.currentToken && !credentials.areOfApp) return credentials.delete(tokenKey);
    try {
      const stored = (await credentials.read(tokenKey)) ?? '';
      if (this.hasLoginChanged || stored === this.currentToken) return;
      // If the launch object came with a token, its user record is about the wrong user now.
      if (this.currentToken || !stored) UserInfoManager.userInfoModel = undefined;
      this.currentToken = stored;
    } catch {}
  }

  /** Takes over the login if the shopper has signed in or out on a page of the app. Returns whether they have. */
  async followApp() {
    const before = this.currentToken;
    const stored = credentials.areOfApp ? await credentials.read(tokenKey).catch(() => before) : before;
    if (this.currentToken !== before || (stored ?? '') === before) return false;
    this.setToken(stored ?? '');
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
  /** Host name of the server that sends notices (`NoticeSocket`). Without it, no notices come. */
  get getNoticeHost() {
    return asText(this.baseMap?.notice_host);
  }
  /** Base address of the value tree's pages and its payment service, without a slash at the end. */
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
