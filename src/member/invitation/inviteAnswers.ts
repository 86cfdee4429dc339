import { id, int, keys, list, strictRecord, text } from '@/models/record';

/** The user's invitation: its code, its link and their picture. */
export class InviteUserModel extends strictRecord(
  keys(text, 'invite_code invite_qrcode_image invite_template invite_explain invite_url'),
) {}

export class PosterDesign extends strictRecord({
  creattime: int,
  img_url: text,
  poster_id: id,
  status: int,
  title: text,
}) {}

/** The user's poster in one design, and all designs. */
export class UserPromotionPosterModel extends strictRecord({ img_url: text, list: list(PosterDesign) }) {}
