/*
 * Loads the user's value cards page by page, limited to usable ones unless the caller passes
 * another `type`.
 */
import type { JsonObject } from '@/models/json';
import { ValueCardModel } from '@/models/ValueCardModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class UserValuecardRequest extends ZelvoPagedRequest<ValueCardModel, Params<'type'>> {
  endpoint = 'user/valuecard';
  protected model = ValueCardModel;

  protected override defaults(): JsonObject {
    // The inherited defaults supply the `pagination` that `getPage` sets.
    return { type: 'usable', ...super.defaults() };
  }
}
