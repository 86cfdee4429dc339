import { keys, lenientRecord, text } from '@/models/record';

/** A type of feedback that the shopper can choose. */
export class FeedbackTypeModel extends lenientRecord(keys(text, 'type_name type_code')) {
  is_selected = false;
}
