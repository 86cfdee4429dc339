import type { Params } from '@/api/ZelvoBaseRequest';
import { ZelvoPagedRequest } from '@/api/ZelvoListRequest';
import { GoodsSuggestListModel } from '@/models/GoodsSuggestListModel';

export class GoodsSuggestListRequest extends ZelvoPagedRequest<
  GoodsSuggestListModel,
  Params<'action_type' | 'categroy_id'>
> {
  endpoint = 'goods/suggestlist';
  protected model = GoodsSuggestListModel;
}
