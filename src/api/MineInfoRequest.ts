import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { MineUserInfo } from '@/models/MineUserInfo';

/** Loads the signed-in user's record, the number of their orders and their funds. */
export class MineInfoRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user';

  protected override defaults() {
    return { per_page: 10, page: 1, list: '' };
  }

  /** Sends the request, and keeps the user's record in `GlobalParams` for other pages. */
  async getuserInfo(): Promise<MineUserInfo | undefined> {
    await this.handle();
    const info = this.answer(MineUserInfo);
    if (info && GlobalParams.current && this.isOfPresentUser) GlobalParams.current.userInfo = info.userInfo;
    return info;
  }

  /** Whether the mall has refused the request for the current login. False if no answer came. */
  get isLoginRefused() {
    return !!this.code && this.isOfPresentUser;
  }
}
