import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GiftcardOrderListModel } from './GiftcardOrderListModel';

export class GiftcardOrderListRequest extends ZelvoPagedRequest<GiftcardOrderListModel, Params<never>> {
  endpoint = 'giftcard/order/list';
  protected model = GiftcardOrderListModel;
}
