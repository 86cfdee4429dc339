import type { Params } from '@/api/ZelvoBaseRequest';
import { ArticleModel } from '@/locallife/models/ArticleModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** The articles of a category; 0: those that are recommended. */
export class ArticleRequest extends NearbyPagedRequest<ArticleModel, Params<'cat_id'>> {
  endpoint = 'article';
  protected model = ArticleModel;
  protected override pageSize = 15;
}
