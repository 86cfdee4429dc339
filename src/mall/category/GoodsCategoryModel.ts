import { id, int, type Kind, keys, list, strictRecord, text, truth } from '@/models/record';

const children: Kind<unknown> = {
  lenient: (value) => value,
  strict: (value, key) => list(GoodsCategoryModel).strict(value, key),
  unwritten: 'absent',
};

/** A category of the tree. Its children lie under "cat_id", whatever the name says. */
export class GoodsCategoryModel extends strictRecord({
  drp_type: truth,
  id,
  ...keys(text, 'name cat_img'),
  haschild: int,
  cat_id: children,
}) {
  declare cat_id: GoodsCategoryModel[] | undefined;
}
