import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { WalletEvent } from '@/core/events/WalletEvent';
import { GlobalParams } from '@/core/GlobalParams';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { HomeUserIndexModel } from '@/locallife/models/HomeUserIndexModel';
import { MineUserInfo } from '@/models/MineUserInfo';
import { Notifier } from '@/toolkit/Notifier';

interface Kept {
  token?: string;
  account?: HomeUserIndexModel;
  /**
   * Requests are numbered in the order in which they are sent. If a request has a lower number than this, its response
   * is outdated and isn't cached.
   */
  callNumber: number;
  /**
   * 'known': the amounts are up to date. 'moved': a payment or withdrawal may have changed the amounts. 'lost': the
   * amounts couldn't be loaded.
   */
  state: 'known' | 'moved' | 'lost';
}

/** Loads the signed-in user's account, and caches it for all pages that show it. */
export class HomeUserIndexRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/user/index';
  private static latest = new Notifier<Kept | undefined>(undefined);
  private static calls = 0;
  private callNumber = ++HomeUserIndexRequest.calls;

  private static get kept() {
    const { value } = HomeUserIndexRequest.latest;
    return value?.token === GlobalParams.current?.token ? value : undefined;
  }

  /** The signed-in user's cached account, or undefined if it hasn't been loaded yet. */
  static get mCurrentUserModel() {
    return HomeUserIndexRequest.kept?.account;
  }

  /** The state of the cached amounts (see `Kept`). Undefined until the first request has ended. */
  static get state() {
    return HomeUserIndexRequest.kept?.state;
  }

  /**
   * Returns an amount as text: "0.00" until the first request has ended, "--" if the amount may be outdated or couldn't
   * be loaded.
   */
  static amountText(name: 'user_money' | 'consumption' | 'lass_hour') {
    const { account, state = 'known' } = HomeUserIndexRequest.kept ?? {};
    return state === 'known' ? (account?.[name] ?? '0.00') : '--';
  }

  /** Marks the cached amounts as outdated. Responses to requests that are already running won't be cached. */
  static moneyMoved() {
    const { kept, latest, calls } = HomeUserIndexRequest;
    if (kept) latest.value = { ...kept, callNumber: calls + 1, state: 'moved' };
  }

  /** Calls `listener` whenever the cached account has changed, no matter which page has loaded it. */
  static listen(listener: () => void) {
    return HomeUserIndexRequest.latest.listen(listener);
  }

  /**
   * Returns the account from the response, and caches it unless the signed-in user has changed or the response is
   * outdated.
   */
  getDataInfo() {
    console.log(`网络请求:${this.endpoint}`);
    const account = this.answer(HomeUserIndexModel);
    const params = GlobalParams.current;
    const { kept, latest } = HomeUserIndexRequest;
    if (!params || !this.isOfPresentUser || this.callNumber < (kept?.callNumber ?? 0)) return account;
    const { token } = params;
    if (account) {
      params.userInfo = this.answer(MineUserInfo)?.userInfo;
      latest.value = { token, account, callNumber: this.callNumber, state: 'known' };
    } else if (kept?.state !== 'known') latest.value = { callNumber: 0, ...kept, token, state: 'lost' };
    return account;
  }
}

ZelvoEventBus.eventBus.on(WalletEvent, HomeUserIndexRequest.moneyMoved);
