import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { UserAccountTradeRecordModel } from './UserAccountTradeRecordModel';
import { UserAccountTradeRecordTotalModel } from './UserAccountTradeRecordTotalModel';

type Period = Params<'start_date' | 'end_date'>;

export class UserAccountTradeRecordRequest extends ZelvoPagedRequest<UserAccountTradeRecordModel, Period> {
  endpoint = 'user/account/tradeRecord';
  protected model = UserAccountTradeRecordModel;
  protected override pageSize = 15;
}

export class UserAccountTradeRecordTotalRequest extends ZelvoPagedRequest<
  UserAccountTradeRecordTotalModel,
  Period
> {
  endpoint = 'user/account/tradeRecordTotal';
  protected model = UserAccountTradeRecordTotalModel;
  protected override pageSize = 3;
}
