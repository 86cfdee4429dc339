import { keys, lenientRecord, text } from './record';

/** The addresses of a picture in three sizes. */
export class PhotoModel extends lenientRecord(keys(text, 'small thumb url')) {}
