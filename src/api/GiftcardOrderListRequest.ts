/*
 * Loads the gift card orders page by page; paging aside, it takes no parameters of its own.
 */
import { GiftcardOrderListModel } from '@/models/GiftcardOrderListModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class GiftcardOrderListRequest extends ZelvoPagedRequest<GiftcardOrderListModel, Params<never>> {
  endpoint = 'giftcard/order/list';
  protected model = GiftcardOrderListModel;
}
