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

/** The launch object from the app, and the login token. Missing keys have default values. */
export class GlobalParams {
  /** The instance in use; undefined until the launch object has been read. */
  static current?: GlobalParams;

  baseMap?: JsonObject;
  browseHistoryCount = 0;
  /** The signed-in user's record, as last loaded from the mall. */
  userInfo?: UserInfo;
  private currentToken = '';
  /** Whether the login has changed since startup. Restoring the login from the credential store doesn't count. */
  hasLoginChanged = false;
  /** Time of the last sign-in (`performance.now()`), or 0 if the shopper hasn't signed in since startup. */
  signedInAt = 0;

  initParams(map: JsonObject) {
    this.baseMap = map;
    this.browseHistoryCount = Number(map.browse_history_count) || 0;
    this.currentToken = asText(map.token);
    if (isObject(map.user_info)) UserInfoManager.setupUserInfoWithMap(map.user_info);
    else UserInfoManager.userInfoModel = undefined;
    this.applyLookAndLanguage();
  }

  /** Sets the theme and the language. Unknown values are ignored. */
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

  /** Changes the login token, and also saves it in the credential store for the next startup. */
  set token(token: string | undefined) {
    this.setToken(token ?? '');
    if (token === undefined) credentials.delete(tokenKey);
    else credentials.write(tokenKey, token);
  }

  /** Sets the login token. If the token has changed, the previous user's data is removed. */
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
   * Drops a login token that the mall has refused. If another web view with the module has stored a newer token, that
   * token is used from now on. Returns true if the shopper is now signed out, but not if they have been a guest since
   * startup.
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
   * Replaces the launch object's token with the one in the credential store. If the store contains no token, the
   * shopper is signed out. The current token is kept if the store can't be read, or if the shopper signs in or out in
   * the meantime.
   *
   * If the app has no credential store, the module saves the token in a store of its own. A token in the launch object
   * takes precedence over this saved token, which is then deleted.
   */
  async restoreToken() {
    if (this.currentToken && !credentials.areOfApp) return credentials.delete(tokenKey);
    try {
      const stored = (await credentials.read(tokenKey)) ?? '';
      if (this.hasLoginChanged || stored === this.currentToken) return;
      // The user record is kept only if the launch object had no token and there is a stored one: the record then
      // belongs to the stored token.
      if (this.currentToken || !stored) UserInfoManager.userInfoModel = undefined;
      this.currentToken = stored;
    } catch {}
  }

  /**
   * Checks whether the shopper has signed in or out on one of the app's own pages, and updates the login. Returns
   * whether the login has changed.
   */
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
  /** Host name of the notice server (see `NoticeSocket`). If it is empty, the module receives no notices. */
  get getNoticeHost() {
    return asText(this.baseMap?.notice_host);
  }
  /**
   * Base URL of the value tree, a separate web application that the module shows in a frame. The URL has no trailing
   * slash.
   */
  get getTreeServer() {
    return asText(this.baseMap?.tree_server).replace(/\/+$/, '');
  }
  /** URL of the app's page in the iOS App Store. */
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
