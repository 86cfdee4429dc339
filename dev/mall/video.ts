import { readFileSync } from 'node:fs';
import { followers, photo, yuan } from './goods';
import { endpoint, find } from './server/endpoint';
import { drawn } from './server/picture';

const film = readFileSync('dev/mall/tent.webm');
drawn.set('film', () => ({ type: 'video/webm', data: film }));

endpoint('video/detail', (state, { video_id }, call) => {
  const goods = find(state.goods, 138);
  const shop = find(state.shops, goods.shopId);
  const isCollected = state.collected.has(String(goods.id));
  return {
    video_id,
    video_title: goods.brief,
    video_url: `${state.address}/picture/film`,
    video_description: '',
    video_thumb: state.picture(`goods/${goods.id}/2`),
    link_type: 'GOODS',
    link_data: {
      goods_id: goods.id,
      goods_name: `${goods.name} ${goods.brief}，周末说走就走`,
      collected: isCollected,
      collected_number: 268 + (isCollected ? 1 : 0),
      market_price: yuan(goods.marketPrice),
      shop_price: yuan(goods.price),
      img: photo(state, `goods/${goods.id}`),
      activity_type: 'GENERAL_GOODS',
      object_id: 0,
      share_link: `https://mall.example/goods/${goods.id}`,
      comment_count: 36,
      seller_id: shop.id,
      seller_name: shop.name,
      shop_logo: state.picture(`shop/${shop.id}`),
      follower: followers(state, shop),
      is_follower: !!call.token && state.followedShops.has(String(shop.id)),
    },
  };
});
