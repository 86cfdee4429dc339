import { expect, test } from 'vitest';
import { CategoryModel } from './CategoryModel';

test('all levels of a category tree are read', () => {
  const tree = { id: 1, name: '', image: '', ad_img: '', children: [null, { id: '2', children: [] }] };
  const category = CategoryModel.fromJson(tree);
  expect(category.children?.[1]?.id).toBe(2);
  const child = { id: 2, name: '', image: '', ad_img: '', children: [] };
  expect(category.toJson()).toEqual({ ...tree, children: [null, child] });
  expect(() => CategoryModel.fromJson({ children: [{ children: [5] }] })).toThrow('children');
  expect(() => CategoryModel.fromJson(null)).toThrow();
});
