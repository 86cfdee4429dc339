import type { Params } from '@/api/ZelvoBaseRequest';
import { BusinessShopGoodsModel } from '@/locallife/models/BusinessShopGoodsModel';
import { BusinessShopListModel } from '@/locallife/models/BusinessShopListModel';
import { CommentItemModel } from '@/models/GoodsFictitiousCommentModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** Loads the stores in a district (`bid`) that belong to a category (`cid`), nearest first. */
export class BusinessShopListRequest extends NearbyPagedRequest<
  BusinessShopListModel,
  Params<'lng' | 'lat' | 'bid' | 'cid'>
> {
  endpoint = 'business/shop/list';
  protected model = BusinessShopListModel;

  protected override pageParameters(page: number) {
    return { page };
  }
}

/** Loads the vouchers that a store sells. `bid` is the store's `user_id`. */
export class BusinessShopGoodsRequest extends NearbyPagedRequest<BusinessShopGoodsModel, Params<'bid'>> {
  endpoint = 'business/shop/goods';
  protected model = BusinessShopGoodsModel;
}

/** Loads the customers' reviews of a store. `bid` is the store's `user_id`. */
export class StoreFictitiousCommentRequest extends NearbyPagedRequest<CommentItemModel, Params<'bid'>> {
  endpoint = 'store/fictitious/comment';
  protected model = CommentItemModel;
}
