import type { Id } from '@/models/json';
import { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class OLGoodsDetailRequest extends ZelvoBaseRequest<Params<'id' | 'sec_id'>> {
  endpoint = 'goods/detail';

  async getGoodsInfo(id: Id, sec_id?: string) {
    await this.setData({ id: String(id), sec_id }).handle();
    return this.answer(OLGoodsInfoModel);
  }

  /**
   * Returns a request that adds a product to the favourites or, if it is a favourite already, removes it. The data of
   * the response is true if the product is now a favourite.
   */
  collectionGoods(id?: Id | string) {
    return this.setApiUrl('user/collect/add').setData({ id });
  }
}

export class OLUserCheckRequest extends ZelvoBaseRequest {
  endpoint = 'user/checked/seller';

  /** Returns whether the shopper's account is a merchant account, or undefined after a failure. */
  async check(): Promise<boolean | undefined> {
    await this.handle();
    const isSeller = this.getData() ?? false;
    return this.isSuccess() && typeof isSeller === 'boolean' ? isSeller : undefined;
  }
}
