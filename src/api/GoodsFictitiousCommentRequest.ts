import { GoodsFictitiousCommentModel } from '@/models/GoodsFictitiousCommentModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/** What buyers wrote about a goods, page by page. */
export class GoodsFictitiousCommentRequest extends ZelvoBaseRequest<Params<'id' | 'page' | 'size'>> {
  endpoint = 'goods/fictitious/comment';

  getDataInfo() {
    return this.answer(GoodsFictitiousCommentModel);
  }
}
