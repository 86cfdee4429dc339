import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import type { JsonObject } from '@/models/json';
import { ValueCardModel } from './ValueCardModel';

export class UserValuecardRequest extends ZelvoPagedRequest<ValueCardModel, Params<'type'>> {
  endpoint = 'user/valuecard';
  protected model = ValueCardModel;

  protected override defaults(): JsonObject {
    return { type: 'usable', ...super.defaults() };
  }
}
