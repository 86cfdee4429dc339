import { id, int, type Kind, keys, list, strictRecord, text, truth } from '@/models/record';

const children: Kind<unknown> = {
  lenient: (value) => value,
  strict: (value, key) => list(GoodsCategoryModel).strict(value, key),
  unwritten: 'absent',
};

/** A category. Despite its name, `cat_id` contains the subcategories. */
export class GoodsCategoryModel extends strictRecord({
  drp_type: truth,
  id,
  ...keys(text, 'name cat_img'),
  haschild: int,
  cat_id: children,
}) {
  declare cat_id: GoodsCategoryModel[] | undefined;
}
