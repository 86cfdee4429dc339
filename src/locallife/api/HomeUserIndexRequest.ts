import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { HomeUserIndexModel } from '@/locallife/models/HomeUserIndexModel';
import { MineUserInfo } from '@/models/MineUserInfo';

/** The account of the signed-in user. The latest one is kept for pages that show it without asking. */
export class HomeUserIndexRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'home/user/index';
  private static kept?: { token?: string; account: HomeUserIndexModel };

  /** None before the first answer, after a logout, and when somebody else has logged in. */
  static get mCurrentUserModel() {
    const kept = HomeUserIndexRequest.kept;
    return kept?.token === GlobalParams.current?.token ? kept?.account : undefined;
  }

  /** The account, which is kept from now on unless its user has left meanwhile. */
  getDataInfo() {
    console.log(`网络请求:${this.endpoint}`);
    const account = this.answer(HomeUserIndexModel);
    const params = GlobalParams.current;
    if (account && params && this.isOfPresentUser) {
      params.userInfo = this.answer(MineUserInfo)?.userInfo;
      HomeUserIndexRequest.kept = { token: params.token, account };
    }
    return account;
  }
}
