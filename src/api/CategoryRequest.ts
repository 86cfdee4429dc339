import { CategoryModel } from '@/models/CategoryModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoListRequest } from './ZelvoListRequest';

export class CategoryRequest extends ZelvoListRequest<CategoryModel, Params<never>> {
  endpoint = 'category';
  protected model = CategoryModel;

  /** The tree comes whole, so that there is never more to add. */
  override getList() {
    return super.getList();
  }
}
