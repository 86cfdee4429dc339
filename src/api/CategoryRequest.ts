/*
 * Loads the categories as a list of `CategoryModel` items, without parameters of its own.
 */
import { CategoryModel } from '@/models/CategoryModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoListRequest } from './ZelvoListRequest';

export class CategoryRequest extends ZelvoListRequest<CategoryModel, Params<never>> {
  endpoint = 'category';
  protected model = CategoryModel;
}
