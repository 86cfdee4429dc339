import { id, keys, lenientRecord, list, text } from '@/models/record';
import { InviteTeamTotalModel } from './InviteTeamTotalModel';

/** A member of the shopper's team. */
export class InviteTeamListModel extends lenientRecord({
  user_id: id,
  ...keys(text, 'user_name user_mobile add_time'),
  parent_id: id,
  ...keys(text, 'is_separate user_picture'),
  total: list(InviteTeamTotalModel),
}) {}
