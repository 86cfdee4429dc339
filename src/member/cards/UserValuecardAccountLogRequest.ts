import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { ValueCardLogModel } from '@/models/ValueCardLogModel';

export class UserValuecardAccountLogRequest extends ZelvoPagedRequest<
  ValueCardLogModel,
  Params<'value_card_id'>
> {
  endpoint = 'user/valuecard/account/log';
  protected model = ValueCardLogModel;
}
