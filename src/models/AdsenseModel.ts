import { keys, lenientRecord, text } from './record';

/** An entry that leads somewhere: a picture with a label. */
export class AdsenseModel extends lenientRecord(keys(text, 'image url text')) {}
