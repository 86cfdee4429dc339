import { int, strictRecord, text } from '@/models/record';

/** The newest version of the app. */
export class AppUpdateModel extends strictRecord({
  content: text,
  /** 0 if the shopper can decline the update. */
  is_true: int,
  /** The version number, such as "1.2.3". */
  device: text,
  url: text,
  /** 1 if there is an update. */
  is_update: int,
}) {}
