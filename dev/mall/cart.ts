import type { Id } from '@/models/json';
import { addressRow } from './addresses';
import { yuan } from './goods';
import type { Goods, Shop } from './server/catalogue';
import { action, endpoint, find, own, refusal, sameId, signedIn } from './server/endpoint';
import type { CartLine, MallState } from './server/MallState';

/** Ids of the products that are no longer on sale. */
const offSale = own(() => new Set<string>());

action('goods/withdraw', (state, { id }) => void offSale(state).add(String(id)));

export const isOnSale = (state: MallState, { id }: Pick<Goods, 'id'>) => !offSale(state).has(String(id));

/** Returns the lines of the cart that would be ordered: those that are ticked and still on sale. */
export const chosenLines = (state: MallState) =>
  state.cart.filter(({ isChecked, goodsId }) => isChecked && isOnSale(state, { id: goodsId }));

/** A line of the cart or an order. `price` replaces the usual price, for a flash sale or an older order. */
type Line = Omit<CartLine, 'isChecked'> & { isChecked?: boolean; price?: number };
type Row = Line & { goods: Goods };

/** Groups lines by store, and adds their products. */
function byStore(state: MallState, lines: Line[]): [Shop, Row[]][] {
  const stores = new Map<Shop, Row[]>();
  for (const line of lines) {
    const usual = find(state.goods, line.goodsId);
    const goods = { ...usual, price: line.price ?? usual.price };
    const shop = find(state.shops, goods.shopId);
    stores.set(shop, [...(stores.get(shop) ?? []), { ...line, goods }]);
  }
  return [...stores];
}

const sum = (rows: Row[], price: 'price' | 'marketPrice' = 'price') =>
  rows.reduce((total, { goods, number }) => total + goods[price] * number, 0);
const count = (rows: Row[]) => rows.reduce((total, { number }) => total + number, 0);

/** Returns the fields of a line that both the cart and the checkout contain. */
const lineRow = (state: MallState, { id, goods, number }: Row) => ({
  rec_id: id,
  user_id: state.user.id,
  cat_id: goods.categoryId,
  goods_id: goods.id,
  goods_name: goods.name,
  ru_id: goods.shopId,
  market_price: goods.marketPrice.toFixed(2),
  market_price_formated: yuan(goods.marketPrice),
  goods_price: goods.price.toFixed(2),
  goods_price_formated: yuan(goods.price),
  goods_number: number,
  goods_thumb: state.picture(`goods/${goods.id}`),
  goods_attr: '',
});

endpoint('cart', (state, _, call) => {
  signedIn(call);
  const stores = byStore(state, state.cart);
  const bought = stores.flatMap(([, rows]) =>
    rows.filter((row) => row.isChecked && isOnSale(state, row.goods)),
  );
  const saving = sum(bought, 'marketPrice') - sum(bought);
  return {
    cart_list: stores.map(([shop, rows]) => ({
      shop_name: shop.name,
      user_id: shop.id,
      ru_id: shop.id,
      is_checked: rows.every(({ isChecked }) => isChecked),
      shop_info: shippingOf(shop).map(({ shipping_id, shipping_name, ru_id }) => ({
        shipping_id,
        shipping_name,
        ru_id,
        insure: '0',
        configure: '',
      })),
      // Every line is in a group of its own, as if each had a promotion of its own.
      new_list: rows.map((row) => ({
        act_goods_list: [
          {
            ...lineRow(state, row),
            brand_id: row.goods.brandId,
            is_on_sale: isOnSale(state, row.goods) ? 1 : 0,
            is_checked: row.isChecked,
            original_price: row.goods.marketPrice,
          },
        ],
      })),
    })),
    total: {
      goods_price: sum(bought),
      market_price: sum(bought, 'marketPrice').toFixed(2),
      goods_number: count(bought),
      discount: 0,
      saving,
      saving_formated: yuan(saving),
      save_rate: '',
      discount_formated: yuan(0),
      goods_price_formated: yuan(sum(bought)),
      market_price_formated: yuan(sum(bought, 'marketPrice')),
      real_goods_count: count(bought),
      virtual_goods_count: 0,
    },
    best_goods: state.goods.slice(8, 13).map((goods) => ({
      goods_id: goods.id,
      goods_name: goods.name,
      market_price: goods.marketPrice.toFixed(2),
      market_price_formated: yuan(goods.marketPrice),
      shop_price: goods.price.toFixed(2),
      shop_price_formated: yuan(goods.price),
      goods_thumb: state.picture(`goods/${goods.id}`),
    })),
  };
});

endpoint('cart/add', (state, { id, num }, call) => {
  signedIn(call);
  const goods = find(state.goods, id);
  const line = state.cart.find(({ goodsId }) => sameId(goodsId, id));
  if ((line?.number ?? 0) + num > goods.stock) throw refusal('库存不足');
  if (line) line.number += num;
  else state.cart.push({ id: state.nextId(), goodsId: goods.id, number: num, isChecked: true });
  return { cart_number: state.cart.reduce((total, { number }) => total + number, 0) };
});

endpoint('cart/checked', (state, { rec_id }: { rec_id?: string[] }, call) => {
  signedIn(call);
  for (const line of state.cart) line.isChecked = !!rec_id?.includes(String(line.id));
});

endpoint('cart/update', (state, { id, amount }, call) => {
  signedIn(call);
  const line = find(state.cart, id);
  if (amount > find(state.goods, line.goodsId).stock) throw refusal('库存不足');
  line.number = amount;
});

endpoint('cart/delete', (state, { id }: { id?: Id[] }, call) => {
  signedIn(call);
  state.cart = state.cart.filter((line) => !id?.some((one) => sameId(one, line.id)));
});

/** Returns the shipping methods of a store, the default one first. */
export function shippingOf(shop: Shop) {
  const way = (shipping_id: number, shipping_name: string, fee: number) => ({
    shipping_id,
    shipping_name,
    shipping_fee: fee,
    format_shipping_fee: yuan(fee),
    ru_id: shop.id,
  });
  return [way(31, '快递包邮', 0), way(32, '次日达', 12), way(33, '特快专递', 20)];
}

/** Returns the preview of an order. Without `addressId`, the order goes to the default address. */
export function preview(
  state: MallState,
  lines: Line[],
  { addressId, orderId }: { addressId?: unknown; orderId?: unknown } = {},
) {
  const stores = byStore(state, lines);
  const total = sum(stores.flatMap(([, rows]) => rows));
  const address = addressId
    ? find(state.addresses, addressId)
    : (state.addresses.find(({ isDefault }) => isDefault) ?? state.addresses[0]);
  return {
    order_id: String(orderId ?? ''),
    cart_goods_list: {
      list: stores.map(([shop, rows]) => ({
        shop_list: rows.map((row) => ({ ...lineRow(state, row), shop_name: shop.name })),
        shop_info: shippingOf(shop),
        total: { price: sum(rows), price_formated: yuan(sum(rows)), number: count(rows) },
      })),
      order_total: total.toFixed(2),
      order_total_formated: yuan(total),
      discount: '0.00',
    },
    discount: '0.00',
    invoice_content: [],
    vat_invoice: '',
    can_invoice: 1,
    user_money: state.user.money.toFixed(2),
    surplus: '0.00',
    default_address: address && addressRow(address),
  };
}

endpoint('flow', (state, { address_id }, call) => {
  signedIn(call);
  const lines = chosenLines(state);
  if (lines.length === 0) throw refusal('购物车中没有选中的商品');
  return { data: preview(state, lines, { addressId: address_id }) };
});
