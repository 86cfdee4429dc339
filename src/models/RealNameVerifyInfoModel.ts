import { id, keys, lenientRecord, text } from './record';

/** The identity and bank card that passed verification. */
export class RealNameVerifyInfoModel extends lenientRecord(
  { real_id: id, ...keys(text, 'real_name bank_card bank_name') },
  { onlyObjects: true },
) {}
