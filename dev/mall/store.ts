import { followers } from './goods';
import { Envelope, endpoint, find } from './server/endpoint';

const sorts: Record<string, 'price' | 'sales'> = { shop_price: 'price', sales_volume: 'sales' };

/** Like the real one, this answer has no "data", but contains secret keys, which must never be logged. */
endpoint('store/detail', (state, { id, sort, order, page, per_page }, call) => {
  const shop = find(state.shops, id);
  const goods = state.goods.filter(({ shopId }) => shopId === shop.id);
  const key = sorts[sort];
  if (key) goods.sort((one, other) => (order === 'ASC' ? 1 : -1) * (one[key] - other[key]));
  const isFollowed = !!call.token && state.followedShops.has(String(shop.id));
  return new Envelope({
    detail: {
      shop_id: shop.id,
      user_id: shop.id,
      rz_shopName: shop.name,
      sellershopinfo: {
        ru_id: shop.id,
        shop_title: shop.name,
        shop_logo: state.picture(`shop/${shop.id}`),
        street_thumb: state.picture(`banner/${shop.id}`),
        kf_secretkey: 'secret-of-the-store',
        js_appsecret: 'secret-of-the-store',
        start_time: '09:00',
        end_time: '22:00',
        msg: '营业中',
        star_rating: { score: '4.8', allReview: 1260 },
        month_volume: goods.reduce((sum, { sales }) => sum + sales, 0),
      },
    },
    goods: goods.slice((page - 1) * per_page, page * per_page).map((one) => ({
      goods_id: one.id,
      goods_sn: `G${one.id}`,
      goods_name: one.name,
      goods_thumb: state.picture(`goods/${one.id}`),
      shop_price: `￥${one.price}`,
      market_price: `￥${one.marketPrice}`,
      goods_number: one.stock,
      sales_volume: one.sales,
      yuan_shop: one.price.toFixed(2),
      yuan_market: one.marketPrice.toFixed(2),
      is_best: one.price > 100 ? 1 : 0,
      is_hot: one.sales > 10_000 ? 1 : 0,
      is_new: Number(one.id) % 3 === 0 ? 1 : 0,
    })),
    category: [],
    collnum: followers(state, shop),
    collect: { ect: isFollowed ? 1 : 0, num: 1 },
    root_path: '',
  });
});
