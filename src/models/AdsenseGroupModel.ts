import { AdsenseModel } from './AdsenseModel';
import { lenientRecord, objects, text } from './record';

const entries = objects(AdsenseModel);

/** A group of entries with a common title. */
export class AdsenseGroupModel extends lenientRecord({
  title: text,
  adsense: { ...entries, lenient: (value, key) => entries.lenient(value, key) ?? [] },
}) {}
