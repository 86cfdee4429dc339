import { id, lenientRecord, text } from '@/models/record';

/** The gift card that was just received. */
export class GiftcardUserBindedModel extends lenientRecord({ gift_gard_id: id, gift_sn: text }) {}
