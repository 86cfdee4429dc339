import { id, keys, lenientRecord, real, text, truth } from '@/models/record';
import { ZelvoModelDataParseUtil as parse } from '@/models/ZelvoModelDataParseUtil';

export class PaymentModel extends lenientRecord({
  is_cod: truth,
  pay_code: text,
  pay_fee: real,
  /**
   * Accepts numbers without a decimal point, and strings like "4". Other values in the JSON, such as `4.0` or `true`,
   * become 0.
   */
  pay_id: { ...id, lenient: (value) => parse.parseId(parse.parseString(value)) },
  ...keys(text, 'formated_pay_fee pay_name'),
  is_online: truth,
}) {}
