import { id, int, keys, strictRecord, text } from '@/models/record';

/** A message to the user: of `type` 0 from a store, 1 about a parcel; others are for other pages. */
export class OLMessgaeModel extends strictRecord({
  ...keys(id, 'mid uid'),
  ...keys(text, 'title text'),
  type: int,
  create_time: text,
  status: int,
}) {}
