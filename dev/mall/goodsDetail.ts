import { isOnSale } from './cart';
import { followers, yuan } from './goods';
import type { Goods } from './server/catalogue';
import { action, endpoint, find, own, sameId, signedIn } from './server/endpoint';
import type { MallState } from './server/MallState';
import { now } from './server/time';

interface Seckill {
  price: number;
  limit?: string;
  /** Seconds since 1970. */
  end: number;
}

const seckills = own(
  () =>
    new Map<string, Seckill>([
      ['107', { price: 29.9, limit: '3', end: now() + 2 * 3600 + 754 }],
      ['115', { price: 66, end: now() + 50 * 3600 }],
    ]),
);

action('startSeckill', (state, { id, seconds, ...sale }) => {
  seckills(state).set(String(id), { price: 9.9, ...sale, end: now() + seconds });
});

/** The maximum number that one shopper can buy, by product id. */
const limits: Record<string, number> = { 113: 2 };

/** Descriptions that replace the usual ones, by product id. With `picturesOnly`, the page shows only their pictures. */
const written = own(() => new Map<string, { html: string; picturesOnly?: boolean }>());
action('describe', (state, { id, ...description }) => {
  written(state).set(String(id), description as { html: string });
});

function description(state: MallState, { id, name, brief }: Goods) {
  const pictures = [2, 3, 4].map((view) => state.picture(`goods/${id}/${view}`));
  return `<div style="padding:16px;font-size:15px;line-height:1.7">
    <h3 style="margin:0 0 8px">${name}</h3><p>${brief}。每一件都经过人工检验，七天无理由退换。</p></div>
    ${pictures.map((url) => `<img src="${url}" width="750">`).join('')}
    <div style="padding:16px;font-size:14px"><table width="100%" border="1" cellspacing="0" cellpadding="8">
    <tr><td>发货</td><td>48小时内</td></tr><tr><td>产地</td><td>中国</td></tr></table></div>`;
}

export function seckillOf(state: MallState, goods: Goods) {
  const sale = seckills(state).get(String(goods.id));
  if (!sale || sale.end <= now()) return {};
  return {
    id: Number(goods.id) + 5000,
    sec_id: Number(goods.id) + 5000,
    tb_id: 3,
    goods_id: goods.id,
    sec_price: sale.price.toFixed(2),
    sec_num: '50',
    sec_limit: sale.limit,
    begin_time: String(sale.end - 7200),
    end_time: String(sale.end),
    title: '限时秒杀',
  };
}

/** Returns the price for Buy Now. The flash sale price applies only if the request contains the id of the sale. */
export function buyNowPrice(state: MallState, goods: Goods, sale: unknown) {
  const { sec_id, sec_price } = seckillOf(state, goods);
  return sec_price && sameId(sale, sec_id) ? Number(sec_price) : goods.price;
}

endpoint('goods/detail', (state, { id }) => {
  const goods = find(state.goods, id);
  const shop = find(state.shops, goods.shopId);
  state.history = [goods.id, ...state.history.filter((one) => !sameId(one, goods.id))];
  const limit = limits[String(goods.id)];
  const special = written(state).get(String(goods.id));
  return {
    goods_img: [1, 2, 3, 4].map((view) => state.picture(`goods/${goods.id}/${view}`)),
    coll_num: followers(state, shop),
    goods_info: {
      goods_label: ['七天无理由退换', '48小时发货', '正品保证', '满99包邮', '破损包赔'],
      goods_id: goods.id,
      is_support: special?.picturesOnly ? 1 : 0,
      cat_id: goods.categoryId,
      goods_name: goods.name,
      brand_id: goods.brandId,
      goods_price: goods.price.toFixed(2),
      market_price: goods.marketPrice.toFixed(2),
      stock: String(goods.stock),
      goods_desc: special?.html ?? description(state, goods),
      goods_brief: goods.brief,
      sales: goods.sales,
      goods_thumb: state.picture(`goods/${goods.id}`),
      is_on_sale: isOnSale(state, goods) ? 1 : 0,
      is_xiangou: limit ? 1 : 0,
      xiangou_num: limit,
      goods_price_formated: yuan(goods.price),
      market_price_formated: yuan(goods.marketPrice),
      is_collect: state.collected.has(String(goods.id)) ? 1 : 0,
      seckill: seckillOf(state, goods),
      is_best: goods.price > 100 ? 1 : 0,
      is_hot: goods.sales > 10_000 ? 1 : 0,
      is_new: Number(goods.id) % 3 === 0 ? 1 : 0,
      commitment: '店铺发货并提供售后',
    },
    detail: {
      shop_id: shop.id,
      user_id: shop.id,
      rz_shopName: shop.name,
      sellershopinfo: { shop_title: shop.name, logo_thumb: state.picture(`shop/${shop.id}`) },
    },
    total_comment_number: comments(state, goods.id).length,
    recommend: state.goods
      .filter((one) => one.categoryId === goods.categoryId && one !== goods)
      .map((one) => ({
        goods_id: one.id,
        goods_name: one.name,
        shop_price: one.price.toFixed(2),
        market_price: one.marketPrice.toFixed(2),
        goods_thumb: state.picture(`goods/${one.id}`),
      })),
    cart_number: state.cart.reduce((sum, line) => sum + line.number, 0),
  };
});

endpoint('user/collect/add', (state, { id }, call) => {
  signedIn(call);
  const { collected } = state;
  const key = String(find(state.goods, id).id);
  if (!collected.delete(key)) collected.add(key);
  return collected.has(key);
});

export const sellers = own(() => ({ isSeller: false }));
action('becomeSeller', (state) => void (sellers(state).isSeller = true));
endpoint('user/checked/seller', (state, _, call) => !!call.token && sellers(state).isSeller);

const buyers = ['小满', '阿哲', '云边', '木子李', '秋水', '南风知我意', '大橙子'];
const opinions = [
  '质量很好，和描述的一样，包装也很用心，会回购的。',
  '物流很快，第二天就到了。颜色比图片上稍微浅一点，不过更好看，家里人都很喜欢，推荐给朋友了，下次活动还会再来买。',
  '用了一周才来评价，没有异味，做工细致。',
  '性价比高！',
];

const comments = (state: MallState, goodsId: Goods['id']) =>
  Array.from({ length: sameId(goodsId, 109) ? 0 : 23 }, (_, index) => ({
    comment_id: 23 - index,
    user_name: buyers[index % buyers.length],
    user_picture: state.picture(`avatar/${index % buyers.length}`),
    add_time: `2024-05-${String(28 - index).padStart(2, '0')} 20:1${index % 10}`,
    content: opinions[index % opinions.length],
    comment_rank: 5,
    img_url: [2, 3, 4, 1, 2]
      .slice(0, (index * 2) % 6)
      .map((view) => state.picture(`goods/${goodsId}/${view}`)),
  }));

endpoint('goods/fictitious/comment', (state, { id, page, size }) => ({
  is_comment: false,
  list: comments(state, id).slice((page - 1) * size, page * size),
}));
