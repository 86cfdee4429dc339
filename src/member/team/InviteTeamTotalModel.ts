import { int, keys, lenientRecord, text } from '@/models/record';

/**
 * A team member's recruits and expected income in one period. `date_type` is the period, such as "all" or "last_month".
 */
export class InviteTeamTotalModel extends lenientRecord({
  ...keys(text, 'date_type expected_income formatted_expected_income'),
  recruit_count: int,
}) {}
