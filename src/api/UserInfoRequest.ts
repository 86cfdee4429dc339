/*
 * Asks the same endpoint as `MineInfoRequest`, but `getDetail` only converts the data to a
 * `UserInfoModel`.
 */
import { UserInfoModel } from '@/models/UserInfoModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class UserInfoRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user';

  getDetail() {
    return UserInfoModel.fromJson(this.getData());
  }
}
