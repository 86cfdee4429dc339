import { BonusModel } from './BonusModel';
import { lenientRecord, text, truth } from './record';

/** What a new user gets for registering. */
export class UserTaskRegisterRewardModel extends lenientRecord({
  description: text,
  bonus: BonusModel,
  is_received: truth,
}) {}
