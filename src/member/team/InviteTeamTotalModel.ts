import { int, keys, lenientRecord, text } from '@/models/record';

/**
 * The number of people that a team member has recruited in a period, and the expected income. `date_type` is the
 * period, such as "all" or "last_month".
 */
export class InviteTeamTotalModel extends lenientRecord({
  ...keys(text, 'date_type expected_income formatted_expected_income'),
  recruit_count: int,
}) {}
