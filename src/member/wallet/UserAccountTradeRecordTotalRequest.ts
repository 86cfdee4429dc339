import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { UserAccountTradeRecordTotalModel } from '@/models/UserAccountTradeRecordTotalModel';

export class UserAccountTradeRecordTotalRequest extends ZelvoPagedRequest<
  UserAccountTradeRecordTotalModel,
  Params<'start_date' | 'end_date'>
> {
  endpoint = 'user/account/tradeRecordTotal';
  protected model = UserAccountTradeRecordTotalModel;
  protected override pageSize = 3;
}
