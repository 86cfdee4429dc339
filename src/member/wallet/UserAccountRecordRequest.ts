import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { UserAccountRecordModel } from '@/models/UserAccountRecordModel';

export class UserAccountRecordRequest extends ZelvoPagedRequest<UserAccountRecordModel, Params<'type'>> {
  endpoint = 'user/account/record';
  protected model = UserAccountRecordModel;
}
