// Requests that no page sends yet, for example for group buying or for ordering the same products again.
import type { JsonObject } from '@/models/json';
import { PaginationModel } from '@/models/PaginationModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

/**
 * Each class here sets an endpoint and, where useful, limits the parameters by type, while
 * `ZelvoBaseRequest` does the sending and reading. Two classes also have defaults, which are
 * merged with the caller's parameters whenever `requestData` is read.
 */
export class GoodsDetailRequest extends ZelvoBaseRequest<
  Params<'goods_id' | 'area_id' | 'object_id' | 'rec_type'>
> {
  endpoint = 'goods/detail';
}

export class GoodsDescRequest extends ZelvoBaseRequest<Params<'goods_id'>> {
  endpoint = 'goods/desc';
}

/**
 * Extends the base class directly, so it has no `getPage`. To load another page, pass `pagination`
 * yourself; a missing `count` is filled in from the defaults.
 */
export class GoodsCommentListRequest extends ZelvoBaseRequest {
  endpoint = 'goods/comment/list';

  protected override defaults(): JsonObject {
    return { type: 'all', pagination: PaginationModel.createPagination() };
  }
}

export class TeambuyGoodsDetailRequest extends ZelvoBaseRequest<Params<'activity_id'>> {
  endpoint = 'teambuy/goods/detail';
}

export class TeambuyGoodsUserActivitiesRequest extends ZelvoBaseRequest<Params<'activity_id' | 'goods_id'>> {
  endpoint = 'teambuy/goods/user/activities';
}

/**
 * `Params<never>` leaves `token` as the only permitted parameter.
 */
export class UserTaskRegisterRewardReceiveRequests extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user/task/registerReward/receive';
}

export class UserNotificationSummaryRequest extends ZelvoBaseRequest<Params<never>> {
  endpoint = 'user/notification/summary';
}

/**
 * Without a type argument, any JSON object is accepted as parameters.
 */
export class ShopHelpPrivacyRequest extends ZelvoBaseRequest {
  endpoint = 'shop/help/privacy';
}

export class TeambuyCartCreateRequest extends ZelvoBaseRequest<
  Params<'activity_id' | 'goods_id' | 'number' | 'spec' | 'team_id'>
> {
  endpoint = 'teambuy/cart/create';
}

export class CartListRequest extends ZelvoBaseRequest<Params<'rec_id' | 'is_checked'>> {
  endpoint = 'cart/list';
}

export class CartBuyAgainRequest extends ZelvoBaseRequest {
  endpoint = 'cart/buyagain';

  /**
   * Both keys are sent even if the caller passes a `location` with a correctly spelled `latitude`,
   * because the objects are merged. Only passing null for a key removes it.
   */
  protected override defaults(): JsonObject {
    // The mall expects this spelling, with a space after "latitude".
    return { location: { longitude: '', 'latitude ': '' } };
  }
}

export class FlowCheckOrderRequest extends ZelvoBaseRequest<Params<'rec_id' | 'address_id'>> {
  endpoint = 'flow/checkOrder';
}

export class OrderDeleteRequest extends ZelvoBaseRequest<Params<'order_id'>> {
  endpoint = 'order/delete';
}
