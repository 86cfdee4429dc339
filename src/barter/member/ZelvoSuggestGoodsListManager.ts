import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { mallList } from '@/common/mallList';
import { GoodsSuggestListRequest } from './GoodsSuggestListRequest';

/**
 * The products that the mall suggests. They are kept while the module runs, so that shoppers see them immediately when
 * they come back.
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

  /**
   * Loads the first page of suggested products. If the id is empty, they can be from any category. The old products
   * stay until the new ones have loaded.
   */
  getGoodsSuggestList(categroyId = '') {
    const otherKind = categroyId !== this.categroyId;
    this.categroyId = categroyId;
    return this.goods.reload({ quiet: true, otherKind, fromFirst: true });
  }
}
