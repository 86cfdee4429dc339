import { GoodsSuggestListModel } from '@/models/GoodsSuggestListModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class GoodsSuggestListRequest extends ZelvoPagedRequest<
  GoodsSuggestListModel,
  Params<'action_type' | 'categroy_id'>
> {
  endpoint = 'goods/suggestlist';
  protected model = GoodsSuggestListModel;

  /** The mall suggests the same goods more than once; only the first stays. */
  protected override read(data: unknown) {
    const known = new Set();
    return super.read(data).filter(({ goods_id }) => !known.has(goods_id) && known.add(goods_id));
  }
}
