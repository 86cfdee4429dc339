import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { id, int, strictRecord, text } from '@/models/record';

export class FolllowStoreModel extends strictRecord({
  ru_id: id,
  logo_thumb: text,
  store_name: text,
  store_id: id,
  /** Number of shoppers who follow the store. */
  collectnum: int,
  /** 0 for a nearby store, any other number for a store in the mall. */
  seller_type: int,
}) {}

/** Loads all stores that the shopper follows. The mall doesn't split this list into pages. */
export class FollowStoreRequest extends ZelvoListRequest<FolllowStoreModel, Params<'id'>> {
  endpoint = 'user/collectstore';
  protected model = FolllowStoreModel;

  protected override defaults() {
    return { id: 1 };
  }

  /** Whether the response is a plain array instead of the usual object with a `code`. Both formats are supported. */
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
