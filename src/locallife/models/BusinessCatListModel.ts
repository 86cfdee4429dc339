import { id, strictRecord, text } from '@/models/record';

/** A category of stores. */
export class BusinessCatListModel extends strictRecord({ cid: id, title: text }) {}
