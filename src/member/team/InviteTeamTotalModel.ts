import { int, keys, lenientRecord, text } from '@/models/record';

/** What a period brought: "all", "last_month" and others. */
export class InviteTeamTotalModel extends lenientRecord({
  ...keys(text, 'date_type expected_income formatted_expected_income'),
  recruit_count: int,
}) {}
