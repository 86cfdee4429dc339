import { Fragment } from 'preact';
import { ZelvoSelectorView } from '@/kit/ZelvoSelectorView';
import { ZelvoText } from '@/kit/ZelvoText';
import type { CartList } from './OLCartModel';
import { ZelvoCartManager } from './ZelvoCartManager';
import { ZelvoShoppingCartGoodsCellView } from './ZelvoShoppingCartGoodsCellView';

/** A store's name and the cart lines for its products. */
export function ZelvoShoppingCartStoreCellView({ store }: { store: CartList }) {
  const cart = ZelvoCartManager.shared;
  return (
    <div data-store class="border-b-8 border-CommonBGColor">
      <div class="flex h-12 items-center gap-2.5 border-b border-hairline px-3">
        <ZelvoSelectorView
          size={20}
          label={store.shop_name}
          isSelected={cart.isStoreSelected(store)}
          onChanged={(value) => cart.selecteStore(store, value)}
        />
        <ZelvoText textColorType="title" fontSize={15} isBold maxLines={1}>
          {store.shop_name}
        </ZelvoText>
      </div>
      {store.lines.map((line, index) => (
        <Fragment key={line.rec_id ?? index}>
          {index > 0 && <div class="ml-10 h-px bg-hairline" />}
          <ZelvoShoppingCartGoodsCellView line={line} />
        </Fragment>
      ))}
    </div>
  );
}
