/*
 * Answers the request for the mall's home page with a fixed sequence of modules, built from the
 * current state on each request. Goods are taken from the catalogue or from sorted copies of it,
 * cut to a few, and mapped to the field names of the API. Shortcuts, banners and headlines come
 * from constants, so only the goods change with the state.
 */
import { photo, yuan } from './goods';
import type { Goods } from './server/catalogue';
import { endpoint } from './server/endpoint';
import type { MallState } from './server/MallState';

const feedGoods = (state: MallState) => (goods: Goods) => ({
  id: goods.id,
  goods_id: goods.id,
  name: goods.name,
  shop_price: yuan(goods.price),
  market_price: yuan(goods.marketPrice),
  promote_price: '',
  brief: goods.brief,
  img: photo(state, `goods/${goods.id}`),
});

/**
 * The first five entries carry bare keywords, the others full links that search for the name,
 * which is URL-encoded because it is Chinese text.
 */
const shortcuts = [
  ['衡值树', 'heng_zhi_tree'],
  ['以物易物', 'barter'],
  ['会员中心', 'vip'],
  ['头条', 'news'],
  ['分类', 'category'],
  ...['手机数码', '居家生活', '美妆个护', '食品生鲜', '服饰鞋包', '母婴玩具', '运动户外'].map((name) => [
    name,
    `zelvoopen://app?open_type=goods_list&keyword=${encodeURIComponent(name)}`,
  ]),
] as const;

/**
 * Matched by position to the three best sellers, so showing more of them needs more titles here.
 */
const offers = ['精选', '特价', '折扣'];

endpoint('home/data', (state) => {
  // toSorted returns a copy. Sorting in place would reorder the shared catalogue and change which
  // goods slice(-4) picks as new.
  const bySales = state.goods.toSorted((one, other) => other.sales - one.sales);
  const cheapest = state.goods.toSorted((one, other) => one.price - other.price);
  const sections: [module: string, title: string, data: unknown][] = [
    [
      'home_cycleimage',
      '',
      [0, 1, 2, 3].map((number) => ({
        url: 'zelvoopen://app?open_type=promotion',
        photo: photo(state, `banner/${number}`),
      })),
    ],
    [
      'home_shortcut',
      '',
      shortcuts.map(([text, url], index) => ({
        text,
        url,
        image: state.picture(`category/${1 + (index % 7)}`),
      })),
    ],
    ['new_goods', '新品', state.goods.slice(-4).map(feedGoods(state))],
    ['promote_goods', '促销', cheapest.slice(0, 4).map(feedGoods(state))],
    [
      'toutiao',
      '头条',
      ['中秋礼盒今日开售，满199减30', '新用户礼包可以领取了', '山野食集上新：高原红苹果'].map((title) => ({
        tag: '热点',
        title,
        url: 'zelvoopen://app?open_type=mobile_news',
        image: '',
        time: '',
      })),
    ],
    [
      'hot_goods',
      '一周热卖',
      bySales.slice(0, 3).map((goods, index) => ({
        activity_type: 'GENERAL_GOODS',
        goods_id: goods.id,
        goods_name: goods.name,
        id: goods.id,
        object_id: 0,
        sales_volume: goods.sales,
        shop_price: yuan(goods.price),
        goods_type_title: offers[index],
        img: photo(state, `goods/${goods.id}`),
      })),
    ],
  ];
  return sections.map(([module, title, data]) => ({ module, title, data }));
});
