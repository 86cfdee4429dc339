import type { Goods, Shop } from './server/catalogue';
import { Envelope, endpoint, find, page, sameId, signedIn } from './server/endpoint';
import type { MallState } from './server/MallState';

export const yuan = (amount: number) => `￥${amount.toFixed(2)}`;

export function photo(state: MallState, name: string) {
  const url = state.picture(name);
  return { small: url, thumb: url, url };
}

/** Returns a product as a row of the product lists. */
export const goodsRow = (state: MallState) => (goods: Goods) => ({
  goods_id: goods.id,
  id: goods.id,
  name: goods.name,
  goods_managemode: 'seller',
  market_price: yuan(goods.marketPrice),
  shop_price: yuan(goods.price),
  promote_price: '',
  promote_start_date: '',
  promote_end_date: '',
  sales_volume: goods.sales,
  activity_type: 'GENERAL_GOODS',
  object_id: 0,
  saving_price: goods.marketPrice - goods.price,
  formatted_saving_price: `已省${yuan(goods.marketPrice - goods.price)}`,
  vip: '',
  pu: '',
  shield_price: '',
  img: photo(state, `goods/${goods.id}`),
});

const orders: Record<string, (one: Goods, other: Goods) => number> = {
  price_asc: (one, other) => one.price - other.price,
  price_desc: (one, other) => other.price - one.price,
  is_hot: (one, other) => other.sales - one.sales,
};

endpoint('goods/list', (state, body) => {
  const { keywords, sort_by, brand_id, shop_id, category_id, price_range } = body.filter ?? {};
  const found = state.goods.filter(
    (goods) =>
      (!keywords || goods.name.includes(keywords)) &&
      (!brand_id || sameId(goods.brandId, brand_id)) &&
      (!shop_id || sameId(goods.shopId, shop_id)) &&
      (!category_id || sameId(goods.categoryId, category_id)) &&
      goods.price >= Number(price_range?.price_min || 0) &&
      goods.price <= Number(price_range?.price_max || Infinity),
  );
  return page(sort_by in orders ? found.sort(orders[sort_by]) : found, body, goodsRow(state));
});

endpoint('goods/suggestlist', (state, body) => {
  const suggested = state.goods
    .filter(({ categoryId }) => !body.categroy_id || sameId(categoryId, body.categroy_id))
    .sort((one, other) => other.sales - one.sales);
  return page(suggested, body, (goods) => {
    const shop = find(state.shops, goods.shopId);
    return {
      activity_type: 'GENERAL_GOODS',
      brief: goods.brief,
      formatted_saving_price: yuan(goods.marketPrice - goods.price),
      goods_brief: goods.brief,
      goods_id: goods.id,
      goods_name: goods.name,
      id: goods.id,
      img: photo(state, `goods/${goods.id}`),
      market_price: yuan(goods.marketPrice),
      name: goods.name,
      object_id: 0,
      sales_volume: goods.sales,
      seller_id: shop.id,
      seller_logo: state.picture(`shop/${shop.id}`),
      seller_name: shop.name,
      shop_price: yuan(goods.price),
      store_id: shop.id,
      store_name: shop.name,
      unformatted_market_price: goods.marketPrice.toFixed(2),
      unformatted_shop_price: goods.price.toFixed(2),
    };
  });
});

const toggle =
  (kept: 'collected' | 'followedShops', key: string, add: boolean) =>
  (state: MallState, body: Record<string, unknown>) => {
    if (add) state[kept].add(String(body[key]));
    else state[kept].delete(String(body[key]));
  };
endpoint('user/collect/create', toggle('collected', 'goods_id', true));
endpoint('user/collect/delete', toggle('collected', 'goods_id', false));
endpoint('seller/collect/create', toggle('followedShops', 'seller_id', true));
endpoint('seller/collect/delete', toggle('followedShops', 'seller_id', false));
/** Returns how many shoppers follow a store. */
export const followers = (state: MallState, shop: Shop) =>
  shop.followers + (state.followedShops.has(String(shop.id)) ? 1 : 0);

endpoint('store/attention', (state, { id }, call) => {
  signedIn(call);
  const shop = find(state.shops, id);
  const isFollowed = state.followedShops.has(String(shop.id));
  toggle('followedShops', 'id', !isFollowed)(state, { id });
  return new Envelope({ collnum: followers(state, shop) });
});

endpoint('goods/history', (state) => ({
  list: state.history.map((id) => {
    const goods = find(state.goods, id);
    const picture = state.picture(`goods/${id}`);
    return {
      goods_id: goods.id,
      goods_name: goods.name,
      extension_code: '',
      goods_thumb: picture,
      goods_img: picture,
      market_price: yuan(goods.marketPrice),
      shop_price: yuan(goods.price),
    };
  }),
}));
