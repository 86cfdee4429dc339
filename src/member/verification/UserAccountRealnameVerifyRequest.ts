import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { UserAccountRealnameVerifyModel } from './UserAccountRealnameVerifyModel';

export class UserAccountRealnameVerifyRequest extends ZelvoBaseRequest<
  Params<
    | 'user_id'
    | 'real_id'
    | 'real_name'
    | 'identity_number'
    | 'bank_name'
    | 'bank_card'
    | 'identity_pic_front'
    | 'identity_pic_back'
  >
> {
  endpoint = 'user/account/realname/verify';

  getDetail() {
    return UserAccountRealnameVerifyModel.fromJson(this.getData());
  }
}
