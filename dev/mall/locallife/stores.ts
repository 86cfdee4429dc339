/*
 * Answers the requests about business districts, stores and their goods, and lets shoppers follow
 * a store. The handlers read the session's stores from `stores`, filter or sort copies of them,
 * and map the result to the answer's field names, mostly through `page`. Distances are worked out
 * per request from the location in its body, so a request without one still gets an answer, just
 * without a useful distance. Following is the one thing changed here: it is kept in
 * `state.followedShops` under string ids.
 */
import {
  type Body,
  Envelope,
  endpoint,
  find,
  page,
  refusal,
  sameId,
  sharedEndpoint,
  signedIn,
} from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { goodsPicture, logo, storeFront } from './pictures';
import { reviewRow, reviews } from './reviews';
import { categories, districts, type Store, stores, type VoucherGoods, vouchers } from './town';
import { orders } from './vouchers';

interface Place {
  lat: number;
  lng: number;
}

/** Returns the distance (m) from the shopper, or undefined if the request has no location. */
function metres({ lat, lng }: Place, from: Body) {
  // A missing coordinate becomes NaN, which counts as absent just like 0. A single zero coordinate
  // is still accepted, because both must be absent or zero to give up.
  if (!Number(from.lat) && !Number(from.lng)) return undefined;
  const north = (lat - from.lat) * 111_200;
  // A degree of longitude gets shorter away from the equator, hence the cosine. From 23.13, 113.32
  // to a store at 23.132, 113.3215 this gives about 222 m north and 153 m east, so 270 m in all.
  const east = (lng - from.lng) * 111_200 * Math.cos((lat * Math.PI) / 180);
  return Math.round(Math.hypot(north, east));
}

/**
 * Gives whole metres below one kilometre and one decimal from there on: 999 becomes `999m` and
 * 1000 becomes `1.0km`. Without a location the text is empty.
 */
function distanceText(place: Place, from: Body) {
  const distance = metres(place, from);
  if (distance === undefined) return '';
  return distance < 1000 ? `${distance}m` : `${(distance / 1000).toFixed(1)}km`;
}

/**
 * Sorts a copy, so neither the shared districts nor the session's stores change order. Without a
 * location all distances count as 0, and the stable sort keeps the original order.
 */
const nearestFirst = <T extends Place>(places: T[], from: Body) =>
  places.toSorted((one, other) => (metres(one, from) ?? 0) - (metres(other, from) ?? 0));

/**
 * Takes the request first and returns the mapper, so that `page` can apply it to each row. A
 * missing location gives a distance of 0 here, not an empty text.
 */
const districtRow = (state: MallState, from: Body) => (district: (typeof districts)[number]) => ({
  b_name: district.name,
  bid: district.id,
  core_latitude: String(district.lat),
  core_longitude: String(district.lng),
  create_time: 1_700_000_000 + district.id,
  distance: metres(district, from) ?? 0,
  seller_count: stores(state).filter(({ districtId }) => districtId === district.id).length,
  sort: district.id,
});

endpoint('business/list', (state, body) => {
  // Every name includes the empty string, so a request without keywords finds all districts.
  const found = districts.filter(({ name }) => name.includes(body.keywords ?? ''));
  return page(nearestFirst(found, body), body, districtRow(state, body));
});

// Without a location this is the first district in `districts`, which therefore must not be empty.
endpoint('business/info', (state, body) => districtRow(state, body)(nearestFirst(districts, body)[0]!));

endpoint('business/cat/list', () => categories.map(({ id, title }) => ({ cid: id, title })));

/** Returns one slide for each kind of page that a slide can open: store, product, flash sale, topic and link. */
export const slides = (state: MallState) => {
  // At least two stores are needed, and the second must have goods, because the product slide
  // opens its first voucher.
  const [first, second] = stores(state);
  const goods = second!.goods[0]!;
  return [
    { ad_type: 2, seller_id: first!.id },
    { ad_type: 1, goods_id: goods.id, goods_name: goods.name },
    { ad_type: 4, sec_id: 1 },
    { ad_type: 3, custom_id: 1 },
    { ad_type: 0, ad_link: 'https://example.com/events' },
  ].map((slide, place) => ({ ad_code: state.picture(`slogan/${place}`), ...slide }));
};

endpoint('business/ranking/list', (state) => ({
  data: stores(state)
    .toSorted((one, other) => other.likes - one.likes)
    .slice(0, 8)
    .map((store, place) => ({
      rz_shopName: store.name,
      sellershopinfo: { logo_thumb: logo(state, store), ru_id: store.id, shop_title: store.title },
      shop_id: store.id,
      sort_order: place,
      user_id: store.id,
    })),
  banner: slides(state),
}));

/** The number of unused vouchers. */
endpoint('business/user/nowrite', (state, _, call) =>
  call.token ? orders(state).filter(({ status }) => status === 'paid').length : 0,
);

/**
 * Turns the percentage that customers pay into tenths: 85 becomes `8.5` and 90 becomes `9`.
 */
const tenths = ({ share }: Store) => (share / 10).toString();

/**
 * The flags follow from the figures of the voucher itself, so a voucher keeps the same flags
 * wherever its tile appears, as long as its likes and sales don't change.
 */
function goodsTile(state: MallState, goods: VoucherGoods) {
  return {
    goods_id: goods.id,
    goods_name: goods.name,
    goods_thumb: goodsPicture(state, goods),
    market_price: goods.marketPrice.toFixed(2),
    shop_price: goods.price.toFixed(2),
    is_best: goods.likes > 200 ? 1 : 0,
    is_new: goods.id % 7 === 0 ? 1 : 0,
    is_hot: goods.sales > 3000 ? 1 : 0,
    goods_label: labels(goods),
  };
}

/**
 * The id decides how many labels are dropped from the front: 500100 leaves a remainder of 0 and
 * keeps all three, while 500103 leaves 3 and keeps none.
 */
export const labels = ({ id }: VoucherGoods) => ['随时退', '过期自动退', '免预约'].slice(id % 4);

endpoint('business/shop/list', (state, body) => {
  const { bid, cid, keywords = '' } = body;
  // A district or category that is missing or 0 doesn't filter. Keywords match the name of the
  // store or of any of its vouchers, and empty keywords match everything.
  const found = stores(state).filter(
    (store) =>
      (!Number(bid) || sameId(store.districtId, bid)) &&
      (!Number(cid) || sameId(store.categoryId, cid)) &&
      (store.name.includes(keywords) || store.goods.some(({ name }) => name.includes(keywords))),
  );
  // A request without a page number is replaced by a fixed size of 20, so any size it contains is
  // ignored.
  return page(nearestFirst(found, body), body.page ? body : { size: 20 }, (store) => ({
    browse: store.visits,
    comment: reviews(state).filter(({ storeId }) => storeId === store.id).length,
    distance: distanceText(store, body),
    fabulous: store.likes,
    goods: store.goods.slice(0, 3).map((goods) => goodsTile(state, goods)),
    logo_thumb: logo(state, store),
    ru_id: store.id,
    rz_shopName: store.name,
    shop_id: store.id,
    sort_order: 0,
    user_id: store.id,
    is_discount: store.share < 100 ? 1 : 0,
    discount_price: tenths(store),
  }));
});

/** Returns the details that both the page of a store and the pages of its vouchers contain. */
export const storeInfo = (state: MallState, store: Store) => ({
  browse: store.visits,
  start_time: store.hours[0],
  end_time: store.hours[1],
  lat: String(store.lat),
  lng: String(store.lng),
  logo_thumb: logo(state, store),
  ru_id: store.id,
  shop_address: store.address,
  street_thumb: storeFront(state, store),
});

/**
 * The base number depends on the id alone, and the shopper's own follow adds one: store 5001 has
 * 120 + 73 = 193 followers, or 194 once followed.
 */
const followers = (state: MallState, id: number) =>
  120 + (id % 77) + (state.followedShops.has(String(id)) ? 1 : 0);

endpoint('business/shop/detail', (state, body, call) => {
  const store = find(stores(state), body.bid);
  // Without a token the store is shown as not followed, whatever the session's set contains.
  const isFollowed = !!call.token && state.followedShops.has(String(store.id));
  return {
    cellect: { ect: isFollowed ? 1 : 0, num: followers(state, store.id) },
    distance: distanceText(store, body),
    fabulous: store.likes,
    rz_shopName: store.name,
    sellershopinfo: { ...storeInfo(state, store), phone: store.phone },
    shop_id: store.id,
    user_id: store.id,
  };
});

endpoint('business/shop/goods', (state, body) =>
  page(find(stores(state), body.bid).goods, body, (goods) => ({
    goods_id: goods.id,
    goods_name: goods.name,
    goods_thumb: goodsPicture(state, goods),
    market_price: goods.marketPrice.toFixed(2),
    sales_volume: goods.sales,
    shop_price: goods.price.toFixed(2),
  })),
);

endpoint('store/fictitious/comment', (state, body) => {
  const written = reviews(state).filter(({ storeId }) => sameId(storeId, body.bid));
  return { is_comment: false, list: page(written, body, reviewRow(state)).json.data };
});

sharedEndpoint(
  'store/attention',
  ({ id }, state) => stores(state).some((store) => sameId(store.id, id)),
  (state, { id }, call) => {
    signedIn(call);
    const key = String(id);
    // `delete` tells whether the store was in the set, so one call both unfollows and reports the
    // earlier state. The store is added just when nothing was deleted, which makes the request a
    // toggle.
    const isFollowed = state.followedShops.delete(key);
    if (!isFollowed) state.followedShops.add(key);
    // Counted after the toggle, so the number already includes or leaves out this shopper.
    return new Envelope({ code: 0, collnum: followers(state, Number(id)) });
  },
);

endpoint('storeGoods/isfictitious', (state, { id, type }) => {
  // Type 1 looks among products and vouchers, any other value among shops and stores. The
  // comparison is strict, so the string `1` counts as another value.
  const [mall, town] = type === 1 ? [state.goods, vouchers(state)] : [state.shops, stores(state)];
  const has = (list: { id: unknown }[]) => list.some((one) => sameId(one.id, id));
  if (!has(mall) && !has(town)) throw refusal('没有找到相关内容');
  // The status is true for the mall's own list and false for the nearby one. An id found in both
  // counts as the mall's.
  return { code: 0, status: has(mall) };
});
