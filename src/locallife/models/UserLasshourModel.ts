import { keys, strictRecord, text } from '@/models/record';

/** An entry in the history of the user's class hours, which can be exchanged for courses. */
export class UserLasshourModel extends strictRecord(keys(text, 'lass_hour msg status_time')) {}
