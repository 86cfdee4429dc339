/*
 * Requests for product details, descriptions, comments and group buying. They add no reading
 * methods, so callers use the inherited ones after `handle()`.
 */
import type { JsonObject } from '@/models/json';
import { PaginationModel } from '@/models/PaginationModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class GoodsDetailRequest extends ZelvoBaseRequest<
  Params<'goods_id' | 'area_id' | 'object_id' | 'rec_type'>
> {
  endpoint = 'goods/detail';
}

export class GoodsDescRequest extends ZelvoBaseRequest<Params<'goods_id'>> {
  endpoint = 'goods/desc';
}

export class GoodsCommentListRequest extends ZelvoBaseRequest {
  endpoint = 'goods/comment/list';

  protected override defaults(): JsonObject {
    // Parameters are merged into these defaults key by key: `{ pagination: { page: 2 } }` still
    // sends `type` and the default `count`.
    return { type: 'all', pagination: PaginationModel.createPagination() };
  }
}

export class TeambuyGoodsDetailRequest extends ZelvoBaseRequest<Params<'activity_id'>> {
  endpoint = 'teambuy/goods/detail';
}

export class TeambuyGoodsUserActivitiesRequest extends ZelvoBaseRequest<Params<'activity_id' | 'goods_id'>> {
  endpoint = 'teambuy/goods/user/activities';
}
