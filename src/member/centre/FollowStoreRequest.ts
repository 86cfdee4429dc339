import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { id, int, strictRecord, text } from '@/models/record';

export class FolllowStoreModel extends strictRecord({
  ru_id: id,
  logo_thumb: text,
  store_name: text,
  store_id: id,
  /** How many follow it. */
  collectnum: int,
  /** 0: a store nearby, else one of the mall. */
  seller_type: int,
}) {}

/** The stores that the user follows, all at once. */
export class FollowStoreRequest extends ZelvoListRequest<FolllowStoreModel, Params<'id'>> {
  endpoint = 'user/collectstore';
  protected model = FolllowStoreModel;

  protected override defaults() {
    return { id: 1 };
  }

  /** Some malls answer with the list alone. */
  private get isBare() {
    return Array.isArray(this.response?.data);
  }

  override get code() {
    return this.isBare ? 0 : super.code;
  }

  override getData() {
    return this.isBare ? this.response?.data : super.getData();
  }

  async getPage() {
    await this.handle();
    const items = this.getList();
    return items && { items, more: false };
  }
}
