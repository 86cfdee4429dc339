import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GiftcardGoodsModel } from '@/models/GiftcardGoodsModel';

export class GiftcardGoodsRequest extends ZelvoPagedRequest<
  GiftcardGoodsModel,
  Params<'area_id' | 'card_no'>
> {
  endpoint = 'giftcard/goods';
  protected model = GiftcardGoodsModel;
}
