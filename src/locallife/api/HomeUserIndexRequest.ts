import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { HomeUserIndexModel } from '@/locallife/models/HomeUserIndexModel';
import { MineUserInfo } from '@/models/MineUserInfo';
import { Notifier } from '@/toolkit/Notifier';

interface Kept {
  token?: string;
  account: HomeUserIndexModel;
  /** Which call brought it. */
  call: number;
}

/** The account of the signed-in user. The latest one is kept for pages that show it without asking. */
export class HomeUserIndexRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/user/index';
  private static kept = new Notifier<Kept | undefined>(undefined);
  private static calls = 0;
  private call = ++HomeUserIndexRequest.calls;

  /** None before the first answer, after a logout, and when somebody else has logged in. */
  static get mCurrentUserModel() {
    const kept = HomeUserIndexRequest.kept.value;
    return kept?.token === GlobalParams.current?.token ? kept?.account : undefined;
  }

  /** Calls `listener` whenever a newer account is kept, whichever page has asked for it. */
  static listen(listener: () => void) {
    return HomeUserIndexRequest.kept.listen(listener);
  }

  /** The account, which is kept from now on unless its user has left meanwhile or a later call came first. */
  getDataInfo() {
    console.log(`网络请求:${this.endpoint}`);
    const account = this.answer(HomeUserIndexModel);
    const params = GlobalParams.current;
    const { kept } = HomeUserIndexRequest;
    if (account && params && this.isOfPresentUser && this.call >= (kept.value?.call ?? 0)) {
      params.userInfo = this.answer(MineUserInfo)?.userInfo;
      kept.value = { token: params.token, account, call: this.call };
    }
    return account;
  }
}
