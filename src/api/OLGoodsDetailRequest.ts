import type { Id } from '@/models/json';
import { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class OLGoodsDetailRequest extends ZelvoBaseRequest<Params<'id' | 'sec_id'>> {
  endpoint = 'goods/detail';

  async getGoodsInfo(id: Id, sec_id?: string) {
    await this.setData({ id: String(id), sec_id }).handle();
    return this.answer(OLGoodsInfoModel);
  }

  /** To be sent: collects the goods or, if it is collected, no longer. The answer's data tells whether it is now. */
  collectionGoods(id?: Id | string) {
    return this.setApiUrl('user/collect/add').setData({ id });
  }
}

export class OLUserCheckRequest extends ZelvoBaseRequest {
  endpoint = 'user/checked/seller';

  /** Whether the account sells in the mall; nothing when that can't be told. */
  async check(): Promise<boolean | undefined> {
    await this.handle();
    const isSeller = this.getData() ?? false;
    return this.isSuccess() && typeof isSeller === 'boolean' ? isSeller : undefined;
  }
}
