import { keys, lenientRecord, raw, text } from './record';

/** A section of the home feed. What its data is depends on the module. */
export class HomeDataModel extends lenientRecord({ ...keys(text, 'module title'), data: raw }) {}
