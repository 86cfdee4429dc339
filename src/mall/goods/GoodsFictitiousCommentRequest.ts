import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { CommentItemModel } from '@/models/GoodsFictitiousCommentModel';
import { isObject, type JsonObject } from '@/models/json';

/** What buyers wrote about a goods. */
export class GoodsFictitiousCommentRequest extends ZelvoPagedRequest<CommentItemModel, Params<'id'>> {
  endpoint = 'goods/fictitious/comment';
  protected model = CommentItemModel;

  protected override pageParameters(page: number): JsonObject {
    return { page, size: this.pageSize };
  }

  protected override hasMore(comments: CommentItemModel[]) {
    return comments.length === this.pageSize;
  }

  protected override read(data: unknown) {
    return super.read(isObject(data) && data.list);
  }
}
