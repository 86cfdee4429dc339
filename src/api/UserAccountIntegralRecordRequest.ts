/*
 * Loads the records of the account's points page by page, filtered by `type`, as
 * `UserAccountIntegralRecordModel` entries.
 */
import { UserAccountIntegralRecordModel } from '@/models/UserAccountIntegralRecordModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserAccountIntegralRecordRequest extends ZelvoPagedRequest<
  UserAccountIntegralRecordModel,
  Params<'type'>
> {
  endpoint = 'user/account/integral/record';
  protected model = UserAccountIntegralRecordModel;
}
