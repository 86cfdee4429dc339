import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { mallList } from '@/common/mallList';
import { GoodsSuggestListRequest } from './GoodsSuggestListRequest';

/**
 * The products that the mall suggests. They are kept while the module runs, so a shopper who comes back sees them
 * immediately.
 */
export class ZelvoSuggestGoodsListManager {
  static readonly shared = new ZelvoSuggestGoodsListManager();
  private categroyId = '';

  readonly goods = mallList(
    () =>
      new GoodsSuggestListRequest({
        token: ZelvoBaseApp.getToken(),
        action_type: 'hot',
        categroy_id: this.categroyId || undefined,
      }),
    { id: ({ goods_id }) => goods_id, covers: 'nothing', failure: null },
  );

  /** Loads the first page, for one category unless the id is empty. The old products stay until it has loaded. */
  getGoodsSuggestList(categroyId = '') {
    const otherKind = categroyId !== this.categroyId;
    this.categroyId = categroyId;
    return this.goods.reload({ quiet: true, otherKind, fromFirst: true });
  }
}
