import { id, type Kind, keys, lenientRecord, objects, text } from '@/models/record';

const children: Kind<unknown> = {
  lenient: (value, key) => objects(CategoryModel).lenient(value, key),
  strict: (value) => value,
};

/** A category with its subcategories, which can have subcategories of their own. */
export class CategoryModel extends lenientRecord(
  { id, ...keys(text, 'name image ad_img'), children },
  { onlyObjects: true },
) {
  declare children: (CategoryModel | undefined)[] | undefined;
}
