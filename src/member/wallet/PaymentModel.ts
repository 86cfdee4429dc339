import { id, keys, lenientRecord, real, text, truth } from '@/models/record';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';

/** A way to pay. */
export class PaymentModel extends lenientRecord({
  is_cod: truth,
  pay_code: text,
  pay_fee: real,
  /** Only whole numbers and their texts are ids here, not 4.0 or true. */
  pay_id: { ...id, lenient: (value) => parse.parseId(parse.parseString(value)) },
  ...keys(text, 'formated_pay_fee pay_name'),
  is_online: truth,
}) {}
