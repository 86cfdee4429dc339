/*
 * Loads the user's bonuses of the given `bonus_type` as a list of `BonusModel` items.
 */
import { BonusModel } from '@/models/BonusModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoListRequest } from './ZelvoListRequest';

export class UserBonusRequest extends ZelvoListRequest<BonusModel, Params<'bonus_type'>> {
  endpoint = 'user/bonus';
  protected model = BonusModel;
}
