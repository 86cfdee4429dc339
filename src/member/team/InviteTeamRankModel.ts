import { id, keys, lenientRecord, list, text } from '@/models/record';
import { InviteTeamTotalModel } from './InviteTeamTotalModel';

/** An entry in the invitation leaderboard. */
export class InviteTeamRankModel extends lenientRecord({
  user_id: id,
  ...keys(text, 'user_name user_mobile last_login_time user_picture'),
  total: list(InviteTeamTotalModel),
}) {}
