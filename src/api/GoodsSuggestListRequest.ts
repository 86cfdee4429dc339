/*
 * Loads suggested goods page by page, selected by an action type and a category, as
 * `GoodsSuggestListModel` entries.
 */
import { GoodsSuggestListModel } from '@/models/GoodsSuggestListModel';
import type { Params } from './ZelvoBaseRequest';
import { ZelvoPagedRequest } from './ZelvoListRequest';

export class GoodsSuggestListRequest extends ZelvoPagedRequest<
  GoodsSuggestListModel,
  Params<'action_type' | 'categroy_id'>
> {
  endpoint = 'goods/suggestlist';
  protected model = GoodsSuggestListModel;
}
