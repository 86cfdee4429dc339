import { int, keys, lenientRecord } from './record';

/** How many orders the user has in each state. */
export class OrderNumModel extends lenientRecord(
  keys(int, 'await_pay await_ship shipped finished allow_comment returns'),
  { onlyObjects: true },
) {}
