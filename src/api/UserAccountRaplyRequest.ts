/*
 * Sends an amount with a note for the user's account; `getDetail` reads the response's data as a
 * string.
 */
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class UserAccountRaplyRequest extends ZelvoBaseRequest<Params<'amount' | 'note'>> {
  endpoint = 'user/account/raply';

  getDetail() {
    return ZelvoModelDataParseUtil.parseString(this.getData());
  }
}
