import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { UserAccountTradeRecordModel } from '@/models/UserAccountTradeRecordModel';

export class UserAccountTradeRecordRequest extends ZelvoPagedRequest<
  UserAccountTradeRecordModel,
  Params<'start_date' | 'end_date'>
> {
  endpoint = 'user/account/tradeRecord';
  protected model = UserAccountTradeRecordModel;
  protected override pageSize = 15;
}
