import { int, strictRecord, text } from '@/models/record';

/** The newest version of the app. */
export class AppUpdateModel extends strictRecord({
  content: text,
  /** 0: the shopper may decline. */
  is_true: int,
  /** The version, such as "1.2.3". */
  device: text,
  url: text,
  /** 1: there is an update. */
  is_update: int,
}) {}
