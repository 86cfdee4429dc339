import { AdsenseModel } from './AdsenseModel';
import { lenientRecord, objects, text } from './record';

const entries = objects(AdsenseModel);

/** Entries under one title. */
export class AdsenseGroupModel extends lenientRecord({
  title: text,
  adsense: { ...entries, lenient: (value, key) => entries.lenient(value, key) ?? [] },
}) {}
