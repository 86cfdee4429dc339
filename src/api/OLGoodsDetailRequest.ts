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
   * Returns the request that adds a product to the favourites, or removes the product if it is a favourite already. The
   * answer's data is true if the product is now a favourite.
   */
  collectionGoods(id?: Id | string) {
    return this.setApiUrl('user/collect/add').setData({ id });
  }
}

export class OLUserCheckRequest extends ZelvoBaseRequest {
  endpoint = 'user/checked/seller';

  /** Returns whether the account belongs to a merchant, or undefined after a failure. */
  async check(): Promise<boolean | undefined> {
    await this.handle();
    const isSeller = this.getData() ?? false;
    return this.isSuccess() && typeof isSeller === 'boolean' ? isSeller : undefined;
  }
}
