import { id, list, strictRecord, text } from '@/models/record';

const category = { cat_id: id, cat_name: text };

export class BarterGoodsCategoryModel extends strictRecord(category) {}

export class Children extends strictRecord(category) {}

/** A category with those under it. */
export class BarterGoodsCategoryListModel extends strictRecord({ ...category, children: list(Children) }) {}

/** A category from which the shopper would like to receive something. */
export class BarterMyNeedsModel extends strictRecord(category) {}
