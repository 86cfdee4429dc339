import { id, lenientRecord, text } from '@/models/record';

/** The gift card that the shopper has just added to their account. */
export class GiftcardUserBindedModel extends lenientRecord({ gift_gard_id: id, gift_sn: text }) {}
