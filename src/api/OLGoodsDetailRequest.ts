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
   * Returns the request that makes a product a favourite or, if it already is one, removes it from the favourites. The
   * data of the answer says whether it is a favourite now.
   */
  collectionGoods(id?: Id | string) {
    return this.setApiUrl('user/collect/add').setData({ id });
  }
}

export class OLUserCheckRequest extends ZelvoBaseRequest {
  endpoint = 'user/checked/seller';

  /** Returns whether the account belongs to a merchant; undefined after a failure. */
  async check(): Promise<boolean | undefined> {
    await this.handle();
    const isSeller = this.getData() ?? false;
    return this.isSuccess() && typeof isSeller === 'boolean' ? isSeller : undefined;
  }
}
