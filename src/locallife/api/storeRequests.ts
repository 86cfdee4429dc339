import type { Params } from '@/api/ZelvoBaseRequest';
import { BusinessShopGoodsModel } from '@/locallife/models/BusinessShopGoodsModel';
import { BusinessShopListModel } from '@/locallife/models/BusinessShopListModel';
import { CommentItemModel } from '@/models/GoodsFictitiousCommentModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** The stores of a category in a district, as near as they are to the shopper. */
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

/** The voucher goods of a store; `bid` is its `user_id`. */
export class BusinessShopGoodsRequest extends NearbyPagedRequest<BusinessShopGoodsModel, Params<'bid'>> {
  endpoint = 'business/shop/goods';
  protected model = BusinessShopGoodsModel;
}

/** What customers wrote about a store. */
export class StoreFictitiousCommentRequest extends NearbyPagedRequest<CommentItemModel, Params<'bid'>> {
  endpoint = 'store/fictitious/comment';
  protected model = CommentItemModel;
}
