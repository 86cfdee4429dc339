import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { UserAccountIntegralRecordModel } from '@/models/UserAccountIntegralRecordModel';

export class UserAccountIntegralRecordRequest extends ZelvoPagedRequest<
  UserAccountIntegralRecordModel,
  Params<'type'>
> {
  endpoint = 'user/account/integral/record';
  protected model = UserAccountIntegralRecordModel;
}
