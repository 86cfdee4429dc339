import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { CategoryModel } from '@/models/CategoryModel';

export class CategoryRequest extends ZelvoListRequest<CategoryModel, Params<never>> {
  endpoint = 'category';
  protected model = CategoryModel;
}
