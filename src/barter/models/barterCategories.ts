import { id, list, strictRecord, text } from '@/models/record';

const category = { cat_id: id, cat_name: text };

export class BarterGoodsCategoryModel extends strictRecord(category) {}

export class Children extends strictRecord(category) {}

/** A category with its subcategories. */
export class BarterGoodsCategoryListModel extends strictRecord({ ...category, children: list(Children) }) {}

/** A category in which the shopper is looking for goods. */
export class BarterMyNeedsModel extends strictRecord(category) {}
