import { id, int, keys, required, strictRecord, text } from '@/models/record';

/**
 * The shopper's complete profile. To change one field, the module has to send back the whole profile, including
 * secrets. So keep the profile only in the page that edits it, and never log, cache or store it.
 */
export class OLUpdateUserInfoModel extends strictRecord({
  user_id: id,
  ...keys(text, 'aite_id email user_name nick_name password question answer'),
  sex: int,
  birthday: text,
  ...keys(int, 'marriage education'),
  ...keys(text, 'user_money frozen_money'),
  ...keys(int, 'pay_points rank_points'),
  address_id: id,
  ...keys(int, 'reg_time last_login'),
  ...keys(text, 'last_time last_ip'),
  ...keys(int, 'visit_count user_rank is_special'),
  ...keys(text, 'ec_salt salt'),
  ...keys(id, 'parent_id drp_parent_id'),
  flag: int,
  ...keys(text, 'alias msn qq office_phone home_phone mobile_phone'),
  ...keys(int, 'is_phone is_validated'),
  ...keys(text, 'credit_line passwd_question passwd_answer user_picture old_user_picture'),
  ...keys(int, 'report_time group_type'),
  user_card: text,
}) {}

export class ProfileAnswer extends strictRecord({ data: required(OLUpdateUserInfoModel) }) {}
