import { OLGoodsCollectionDelete } from '@/core/events/OLGoodsCollectionDelete';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import type { Id } from '@/models/json';
import { OLGoodsInfoModel } from '@/models/OLGoodsInfoModel';
import { type Params, ZelvoBaseRequest } from './ZelvoBaseRequest';

export class OLGoodsDetailRequest extends ZelvoBaseRequest<Params<'id' | 'sec_id'>> {
  endpoint = 'goods/detail';

  async getGoodsInfo(id: Id, sec_id?: string) {
    await this.setData({ id: String(id), sec_id }).handle();
    return this.answer(OLGoodsInfoModel);
  }

  /** Collects the goods, or no longer. Whether it is collected now; nothing after a failure. */
  async collectionGoods(id?: Id | string): Promise<boolean | undefined> {
    await this.setApiUrl('user/collect/add').setData({ id }).handle();
    const collected = this.getData();
    if (typeof collected !== 'boolean') return undefined;
    ZelvoEventBus.eventBus.fire(new OLGoodsCollectionDelete());
    return collected;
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
