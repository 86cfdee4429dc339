import { PhotoModel } from './PhotoModel';
import { id, lenientRecord, text } from './record';

/** A picture in the home page's carousel. */
export class HomeCycleImageModel extends lenientRecord({
  action: text,
  action_id: id,
  url: text,
  description: text,
  photo: PhotoModel,
}) {}
