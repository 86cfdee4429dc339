/*
 * Loads the totals of the account's trade records between two dates page by page, with a page size
 * of just 3 entries.
 */
import { UserAccountTradeRecordTotalModel } from '@/models/UserAccountTradeRecordTotalModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserAccountTradeRecordTotalRequest extends ZelvoPagedRequest<
  UserAccountTradeRecordTotalModel,
  Params<'start_date' | 'end_date'>
> {
  endpoint = 'user/account/tradeRecordTotal';
  protected model = UserAccountTradeRecordTotalModel;
  protected override pageSize = 3;
}
