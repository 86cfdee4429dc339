import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { MineUserInfo } from '@/models/MineUserInfo';

/** Loads the profile of the signed-in user, with their balances and order counts. */
export class MineInfoRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user';

  protected override defaults() {
    return { per_page: 10, page: 1, list: '' };
  }

  /** Sends the request. If it succeeds, also stores the profile in `GlobalParams`, where other pages can read it. */
  async getuserInfo(): Promise<MineUserInfo | undefined> {
    await this.handle();
    const info = this.answer(MineUserInfo);
    if (info && GlobalParams.current && this.isOfPresentUser) GlobalParams.current.userInfo = info.userInfo;
    return info;
  }

  /**
   * Whether the mall has refused to load the profile, probably because the login has expired. False if there was no
   * response, or if somebody else has signed in since.
   */
  get isLoginRefused() {
    return !!this.code && this.isOfPresentUser;
  }
}
