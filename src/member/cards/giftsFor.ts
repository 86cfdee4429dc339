import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { GlobalParams } from '@/core/GlobalParams';
import { GiftcardGoodsModel } from './GiftcardGoodsModel';

class GiftcardGoodsRequest extends ZelvoPagedRequest<GiftcardGoodsModel, Params<'area_id' | 'card_no'>> {
  endpoint = 'giftcard/goods';
  protected model = GiftcardGoodsModel;
}

/** Creates a request that loads the products that a gift card can be exchanged for. */
export const giftsFor = (card_no: string) =>
  new GiftcardGoodsRequest({
    token: ZelvoBaseApp.getToken(),
    card_no,
    area_id: GlobalParams.current?.getAreaId,
  });
