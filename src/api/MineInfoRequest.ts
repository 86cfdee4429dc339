import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { MineUserInfo } from '@/models/MineUserInfo';

/** Loads the signed-in user's record, with their balances and the number of their orders. */
export class MineInfoRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user';

  protected override defaults() {
    return { per_page: 10, page: 1, list: '' };
  }

  /** Sends the request. Also stores the user's record in `GlobalParams`, where other pages can read it. */
  async getuserInfo(): Promise<MineUserInfo | undefined> {
    await this.handle();
    const info = this.answer(MineUserInfo);
    if (info && GlobalParams.current && this.isOfPresentUser) GlobalParams.current.userInfo = info.userInfo;
    return info;
  }

  /** True if the mall has refused the request and the same user is still signed in. False if there was no answer. */
  get isLoginRefused() {
    return !!this.code && this.isOfPresentUser;
  }
}
