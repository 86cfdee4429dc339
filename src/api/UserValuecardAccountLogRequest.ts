/*
 * Loads the account log of the value card given by `value_card_id`, ten records at a time through
 * the inherited `getPage`.
 */
import { ValueCardLogModel } from '@/models/ValueCardLogModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserValuecardAccountLogRequest extends ZelvoPagedRequest<
  ValueCardLogModel,
  Params<'value_card_id'>
> {
  endpoint = 'user/valuecard/account/log';
  protected model = ValueCardLogModel;
}
