import { keys, lenientRecord, text } from './record';

/** A picture with a label and a link. */
export class AdsenseModel extends lenientRecord(keys(text, 'image url text')) {}
