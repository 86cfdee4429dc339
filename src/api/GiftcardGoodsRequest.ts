/*
 * Loads page by page the goods that belong to a gift card number and an area.
 */
import { GiftcardGoodsModel } from '@/models/GiftcardGoodsModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class GiftcardGoodsRequest extends ZelvoPagedRequest<
  GiftcardGoodsModel,
  Params<'area_id' | 'card_no'>
> {
  endpoint = 'giftcard/goods';
  protected model = GiftcardGoodsModel;
}
