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
  /** The number of the request that loaded the account. Answers to earlier requests are outdated and not cached. */
  callNumber: number;
  /** State of the amounts. moved: money has moved since, or may have. lost: the new amounts couldn't be loaded. */
  state: 'known' | 'moved' | 'lost';
}

/** Loads the account of the signed-in user, and caches it for pages that show it without a request of their own. */
export class HomeUserIndexRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/user/index';
  private static latest = new Notifier<Kept | undefined>(undefined);
  private static calls = 0;
  private callNumber = ++HomeUserIndexRequest.calls;

  private static get kept() {
    const { value } = HomeUserIndexRequest.latest;
    return value?.token === GlobalParams.current?.token ? value : undefined;
  }

  /** The cached account. Undefined before the first answer, after a sign-out and when another user has signed in. */
  static get mCurrentUserModel() {
    return HomeUserIndexRequest.kept?.account;
  }

  /** Whether the cached amounts are up to date. Undefined before the first answer. */
  static get state() {
    return HomeUserIndexRequest.kept?.state;
  }

  /** Returns an amount as text: "0.00" before the first answer, "--" while the cached amount is outdated. */
  static amountText(name: 'user_money' | 'consumption' | 'lass_hour') {
    const { account, state = 'known' } = HomeUserIndexRequest.kept ?? {};
    return state === 'known' ? (account?.[name] ?? '0.00') : '--';
  }

  /** Marks the cached amounts as outdated, and also the answers that are still on their way. */
  static moneyMoved() {
    const { kept, latest, calls } = HomeUserIndexRequest;
    if (kept) latest.value = { ...kept, callNumber: calls + 1, state: 'moved' };
  }

  /** Calls `listener` whenever the cached account changes, whichever page has loaded it. */
  static listen(listener: () => void) {
    return HomeUserIndexRequest.latest.listen(listener);
  }

  /** Returns the account, and caches it unless its user has signed out or a newer request has been answered first. */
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
