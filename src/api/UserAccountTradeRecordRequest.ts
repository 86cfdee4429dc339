/*
 * Loads the account's trade records between two dates page by page, with a page size of 15 instead
 * of the inherited one.
 */
import { UserAccountTradeRecordModel } from '@/models/UserAccountTradeRecordModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserAccountTradeRecordRequest extends ZelvoPagedRequest<
  UserAccountTradeRecordModel,
  Params<'start_date' | 'end_date'>
> {
  endpoint = 'user/account/tradeRecord';
  protected model = UserAccountTradeRecordModel;
  protected override pageSize = 15;
}
