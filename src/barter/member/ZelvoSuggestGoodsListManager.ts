import { mallList } from '@/common/mallList';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { GoodsSuggestListRequest } from './GoodsSuggestListRequest';

/**
 * The mall's suggested products. They stay in memory, so that the membership page shows them immediately the next time
 * it opens.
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
   * Loads the first page of suggested products, from any category if `categroyId` is empty. The old products stay
   * visible while the new ones are loading.
   */
  getGoodsSuggestList(categroyId = '') {
    const otherKind = categroyId !== this.categroyId;
    this.categroyId = categroyId;
    return this.goods.reload({ quiet: true, otherKind, fromFirst: true });
  }
}
