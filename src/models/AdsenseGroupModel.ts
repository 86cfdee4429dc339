import { AdsenseModel } from './AdsenseModel';
import { lenientRecord, objects, text } from './record';

const entries = objects(AdsenseModel);

/** A group of pictures with links, under one title. */
export class AdsenseGroupModel extends lenientRecord({
  title: text,
  adsense: { ...entries, lenient: (value, key) => entries.lenient(value, key) ?? [] },
}) {}
