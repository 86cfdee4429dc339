import { keys, lenientRecord, text } from './record';

/** A headline of the news strip. */
export class ToutiaoModel extends lenientRecord(keys(text, 'tag title url image time')) {}
