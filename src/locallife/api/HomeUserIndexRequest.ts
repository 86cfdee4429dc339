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
  /** Which call brought it, or the first one that can bring a newer one. */
  callNumber: number;
  /** Of the sums in it. moved: money has moved since, or may have. lost: those of now couldn't be had. */
  state: 'known' | 'moved' | 'lost';
}

/** The account of the signed-in user. The latest one is kept for pages that show it without asking. */
export class HomeUserIndexRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/user/index';
  private static latest = new Notifier<Kept | undefined>(undefined);
  private static calls = 0;
  private callNumber = ++HomeUserIndexRequest.calls;

  private static get kept() {
    const { value } = HomeUserIndexRequest.latest;
    return value?.token === GlobalParams.current?.token ? value : undefined;
  }

  /** None before the first answer, after a logout, and when somebody else has logged in. */
  static get mCurrentUserModel() {
    return HomeUserIndexRequest.kept?.account;
  }

  /** How far the sums in it are those of now; nothing before the first answer. */
  static get state() {
    return HomeUserIndexRequest.kept?.state;
  }

  /** A sum as the shopper reads it: "0.00" before the first answer, "--" as long as nobody knows it. */
  static sum(name: 'user_money' | 'consumption' | 'lass_hour') {
    const { account, state = 'known' } = HomeUserIndexRequest.kept ?? {};
    return state === 'known' ? (account?.[name] ?? '0.00') : '--';
  }

  /** What was asked for before tells of sums that are no more. */
  static moneyMoved() {
    const { kept, latest, calls } = HomeUserIndexRequest;
    if (kept) latest.value = { ...kept, callNumber: calls + 1, state: 'moved' };
  }

  /** Calls `listener` whenever a newer account is kept, whichever page has asked for it. */
  static listen(listener: () => void) {
    return HomeUserIndexRequest.latest.listen(listener);
  }

  /** The account, which is kept from now on unless its user has left meanwhile or a later call came first. */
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
