import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { GlobalParams } from '@/core/GlobalParams';
import { MineUserInfo } from '@/models/MineUserInfo';

/** The signed-in user with orders and funds. */
export class MineInfoRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user';

  protected override defaults() {
    return { per_page: 10, page: 1, list: '' };
  }

  /** What the mall tells; the user is kept for other pages. */
  async getuserInfo(): Promise<MineUserInfo | undefined> {
    await this.handle();
    const info = this.answer(MineUserInfo);
    if (info && GlobalParams.current && this.isOfPresentUser) GlobalParams.current.userInfo = info.userInfo;
    return info;
  }

  /** The mall no longer takes the login that is in force. A lost connection says nothing about it. */
  get isLoginRefused() {
    return !!this.code && this.isOfPresentUser;
  }
}
