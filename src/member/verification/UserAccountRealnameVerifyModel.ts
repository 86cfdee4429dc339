import { id, int, keys, lenientRecord, text } from '@/models/record';

/** An application for real-name verification. */
export class UserAccountRealnameVerifyModel extends lenientRecord({
  user_id: id,
  real_id: id,
  real_name: text,
  verify_status: int,
  ...keys(
    text,
    'identity_number bank_name bank_card identity_pic_front identity_pic_back mobile review_content',
  ),
}) {}
