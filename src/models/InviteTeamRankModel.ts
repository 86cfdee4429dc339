import { InviteTeamTotalModel } from './InviteTeamTotalModel';
import { id, keys, lenientRecord, list, text } from './record';

/** An entry of the invitation leaderboard. */
export class InviteTeamRankModel extends lenientRecord({
  user_id: id,
  ...keys(text, 'user_name user_mobile last_login_time user_picture'),
  total: list(InviteTeamTotalModel),
}) {}
