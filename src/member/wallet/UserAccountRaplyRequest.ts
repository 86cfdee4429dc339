import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';

export class UserAccountRaplyRequest extends ZelvoBaseRequest<Params<'amount' | 'note'>> {
  endpoint = 'user/account/raply';

  getDetail() {
    return ZelvoModelDataParseUtil.parseString(this.getData());
  }
}
