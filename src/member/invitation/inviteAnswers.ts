import { id, int, keys, list, strictRecord, text } from '@/models/record';

/** The shopper's invitation, with a code, a link and a QR code for the link. */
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

/** The shopper's poster in one design, and the list of all designs. */
export class UserPromotionPosterModel extends strictRecord({ img_url: text, list: list(PosterDesign) }) {}
