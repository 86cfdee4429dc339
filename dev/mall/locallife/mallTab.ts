/*
 * Serves the mall tab: one answer with banners, promotions and category strips, and a paged list
 * of goods that can be sorted. Both build their goods with tile, and the list adds stock,
 * formatted prices and badges to it. The catalogue is only read, and the badges are derived from
 * price, sales and id.
 */
import { yuan } from '../goods';
import type { Goods } from '../server/catalogue';
import { endpoint, page } from '../server/endpoint';
import type { MallState } from '../server/MallState';

const tile = (state: MallState) => (goods: Goods) => ({
  goods_id: goods.id,
  goods_name: goods.name,
  market_price: goods.marketPrice.toFixed(2),
  shop_price: goods.price.toFixed(2),
  goods_thumb: state.picture(`goods/${goods.id}`),
  sales_volume: goods.sales,
});

/** One slide for each kind of page that a slide can open. */
const slides = [
  { ad_type: 1, goods_id: 101 },
  { ad_type: 2, seller_id: 12 },
  { ad_type: 4, sec_id: 1 },
  { ad_type: 3, custom_id: 1 },
  { ad_type: 0, link: 'https://example.com/events' },
];

// Banner ids start at 1 and strip ids at 20, so the two ranges don't overlap.
endpoint('index', (state) => ({
  banner: slides.map((slide, place) => ({
    pic: state.picture(`banner/${place}`),
    adsense_id: place + 1,
    ...slide,
  })),
  browse: 12_806,
  browse_user: [3, 5, 7].map((number) => state.picture(`avatar/${number}`)),
  adsense: [4, 1, 5].map((category, place) => [
    {
      pic: state.picture(`banner/${place + 1}`),
      adsense_id: 20 + place,
      ad_type: 0,
      link: '',
      goods_list: state.goods.filter(({ categoryId }) => categoryId === category).map(tile(state)),
    },
  ]),
  promotion: {
    promotion: [
      ['今日特价', 107],
      ['新品尝鲜', 120],
      ['人气好物', 125],
    ].map(([ad_name, goods_id]) => ({
      ad_id: goods_id,
      ad_name,
      ad_type: 1,
      ad_code: state.picture(`goods/${goods_id}`),
      goods_name: '低至五折',
      goods_id,
    })),
  },
}));

endpoint('index/goods', (state, body) => {
  const { price_desc, sales_volume } = body;
  // Price wins if the request names both sort keys.
  const value = (goods: Goods) => (price_desc ? goods.price : goods.sales);
  // Any direction other than "asc" sorts from high to low.
  const turn = (price_desc ?? sales_volume) === 'asc' ? 1 : -1;
  const sorted =
    price_desc || sales_volume
      ? state.goods.toSorted((one, other) => turn * (value(one) - value(other)))
      : state.goods;
  // The id decides how many labels are left: 101 % 4 is 1, which drops the first label and keeps
  // two, while 103 keeps none.
  return page(sorted, body, (goods) => ({
    ...tile(state)(goods),
    promote_price: '',
    goods_stock: goods.stock,
    market_price_formated: yuan(goods.marketPrice),
    shop_price_formated: yuan(goods.price),
    is_best: goods.price > 100 ? 1 : 0,
    is_hot: goods.sales > 10_000 ? 1 : 0,
    is_new: Number(goods.id) % 3 === 0 ? 1 : 0,
    goods_label: ['七天无理由', '48小时发货', '满99包邮'].slice(Number(goods.id) % 4),
  }));
});
