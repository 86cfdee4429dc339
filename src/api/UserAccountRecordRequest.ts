/*
 * Loads the records of the user's account page by page, filtered by `type`, as
 * `UserAccountRecordModel` entries.
 */
import { UserAccountRecordModel } from '@/models/UserAccountRecordModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserAccountRecordRequest extends ZelvoPagedRequest<UserAccountRecordModel, Params<'type'>> {
  endpoint = 'user/account/record';
  protected model = UserAccountRecordModel;
}
