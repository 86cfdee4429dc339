import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { mallList } from '@/common/mallList';
import { GoodsSuggestListRequest } from './GoodsSuggestListRequest';

/** The goods that the mall suggests. They stay while the module runs: who comes back finds them at once. */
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

  /** Loads the first goods, of one category unless its id is empty. The old ones stay until these are there. */
  getGoodsSuggestList(categroyId = '') {
    const otherKind = categroyId !== this.categroyId;
    this.categroyId = categroyId;
    return this.goods.reload({ quiet: true, otherKind, fromFirst: true });
  }
}
