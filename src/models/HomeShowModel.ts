import { PhotoModel } from './PhotoModel';
import { keys, lenientRecord, text } from './record';

/** A show block of the home feed. */
export class HomeShowModel extends lenientRecord({
  ...keys(text, 'main_title sub_title url description'),
  photo: PhotoModel,
}) {}
