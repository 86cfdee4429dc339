import { keys, lenientRecord, text } from './record';

/** A headline in the home page's news ticker. */
export class ToutiaoModel extends lenientRecord(keys(text, 'tag title url image time')) {}
