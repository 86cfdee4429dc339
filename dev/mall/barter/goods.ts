import { type Body, type Call, type Envelope, endpoint, own, page, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';

/** The id of a second shopper, who signs in with the token "neighbour". An exchange takes two people. */
export const neighbour = 8802;

export function personOf(state: MallState, call: Call) {
  signedIn(call);
  return call.token === 'neighbour' ? neighbour : state.user.id;
}

const categories = Object.entries({
  数码电器: '手机手表 耳机音响 摄影摄像',
  居家生活: '茶具杯盏 灯饰香薰 绿植花草',
  服饰鞋包: '上衣裙装 鞋帽 箱包',
  图书玩具: '童书绘本 积木玩偶',
  运动户外: '球类健身 露营徒步',
  食品特产: '',
}).map(([cat_name, children], index) => ({
  cat_id: 10 * (index + 1),
  cat_name,
  children: children
    .split(' ')
    .filter(Boolean)
    .map((name, place) => ({ cat_id: 10 * (index + 1) + place + 1, cat_name: name })),
}));

endpoint('barter/goods/category', (_, { level }) =>
  level === 3 ? categories : categories.map(({ cat_id, cat_name }) => ({ cat_id, cat_name })),
);

/** The names of the categories of both levels, by id. */
export const categoryNames = new Map(
  categories.flatMap((one) => [one, ...one.children]).map(({ cat_id, cat_name }) => [cat_id, cat_name]),
);

export interface OfferedGoods {
  id: number;
  title: string;
  /** The price in value units. */
  price: number;
  stock: number;
  category: number;
  owner: number;
  /** The id of the product in the catalogue whose pictures are used. */
  likeness: number;
}

type Row = [likeness: number, title: string, price: number, stock: number, category: number];

const mine: Row[] = [
  [103, '头戴式降噪耳机 用过半年 音质完好', 220, 1, 12],
  [112, '朱泥紫砂壶 自养两年 壶身温润', 180, 1, 21],
  [133, '四季自然图画书 全4册 孩子大了转出', 37.5, 3, 41],
  [136, '7号篮球 室内用过几次', 45, 2, 51],
];
const neighbours: Row[] = [
  [106, '复古微单相机 九成新 送相机包和两块电池', 1680, 1, 13],
  [111, '自己扦插的龟背竹 已服盆 含陶瓷盆', 32.5, 6, 23],
  [138, '全自动速开帐篷 只露营过一次', 150, 1, 52],
  [109, '手作大豆蜡香薰蜡烛 白茶雪松', 28, 12, 22],
];
const others: Row[] = [
  [104, '运动手表 表带新换 续航正常', 199, 1, 11],
  [107, '手工陶瓷马克杯 一窑四只不单拆', 66, 4, 21],
  [129, '头层牛皮手提包 通勤背了一季 边角无磨损 可装13寸电脑 附防尘袋和原装肩带', 268, 1, 33],
  [131, '榉木积木100粒 桶装 少两粒', 40, 1, 42],
  [105, '便携蓝牙音箱 户外防水', 88.8, 2, 12],
  [127, '法式碎花连衣裙 M码 只试穿过', 95, 1, 31],
  [119, '自家果园红苹果 5斤装', 29.9, 40, 60],
  [108, '护眼台灯 三档调光', 50, 1, 22],
  [137, '天然橡胶瑜伽垫 送背带', 76, 1, 51],
  [122, '秦岭土蜂蜜 一斤装 当年新蜜', 68, 15, 60],
  [132, '毛绒小熊 全新带吊牌', 35, 2, 42],
  [128, '缓震跑步鞋 42码 跑过两次', 139, 1, 32],
  [101, '全面屏手机 8GB+256GB 雾蓝 无划痕', 1350, 1, 11],
  [121, '明前龙井 250g 喝不完分享', 120, 5, 60],
  [139, '轻量徒步双肩包 30L', 99, 1, 52],
  [126, '亚麻衬衫 浅杏色 L码', 58, 1, 31],
  [113, '316不锈钢保温杯 全新多买', 42, 3, 21],
  [130, '水洗棉棒球帽', 15, 2, 32],
];

/** The goods that people offer for exchange. */
export const offered = own((state): OfferedGoods[] => {
  const owners: [number, Row[]][] = [
    [state.user.id, mine],
    [neighbour, neighbours],
    [8810, others],
  ];
  return owners
    .flatMap(([owner, rows]) => rows.map((row) => ({ owner, row })))
    .map(({ owner, row: [likeness, title, price, stock, category] }, index) => ({
      id: 5001 + index,
      title,
      price,
      stock,
      category,
      owner,
      likeness,
    }));
});

const distance = ({ id }: OfferedGoods) => (id * 7) % 23;
const views = ({ id }: OfferedGoods) => (id * 37) % 400;

export const picturesOf = (state: MallState, { likeness }: OfferedGoods) =>
  [1, 2].map((view) => state.picture(`goods/${likeness}/${view}`));

function goodsRow(goods: OfferedGoods) {
  return {
    goods_id: goods.id,
    user_id: goods.owner,
    address_id: 51,
    cid: goods.category,
    title: goods.title,
    price: goods.price.toFixed(2),
    shield_price: goods.price.toFixed(2),
    cat_id: '21,41',
    address: '广东省广州市天河区',
    add_time: '2026-11-08 10:20:00',
    goods_msg: goods.title,
    stock: goods.stock,
    count: 0,
    goods_type: 0,
    is_new: 0,
    is_shelf: 1,
    pay_type_exchange: 1,
    pay_type_price: 0,
    pay_type_shield: 1,
    status: 1,
    views_number: views(goods),
  };
}

const turned = { SORT_ASC: 1, SORT_DESC: -1 };

/** Sorts goods by price, then by distance, then by views. Criteria that the request doesn't contain are skipped. */
function sorted(goods: OfferedGoods[], { shieldType, distance: far, classType }: Body) {
  const orders: ((one: OfferedGoods) => number)[] = [];
  const add = (order: unknown, value: (one: OfferedGoods) => number) => {
    const turn = turned[order as keyof typeof turned];
    if (turn) orders.push((one) => turn * value(one));
  };
  add(shieldType, ({ price }) => price);
  add(far, distance);
  if (classType === 2) add('SORT_DESC', views);
  const compare = (one: OfferedGoods, other: OfferedGoods) =>
    orders.map((order) => order(one) - order(other)).find((difference) => difference) ?? 0;
  return goods.toSorted(compare);
}

/** Returns one page of the goods that other people offer. */
function offers(
  state: MallState,
  body: Body,
  call: Call,
  more: (goods: OfferedGoods) => object = () => ({}),
) {
  const person = personOf(state, call);
  const { cat_id = 0, keywords = '' } = body;
  const found = offered(state).filter(
    ({ owner, category, title }) =>
      owner !== person &&
      (!cat_id || category === cat_id || category - (category % 10) === cat_id) &&
      title.includes(keywords.trim()),
  );
  return page(sorted(found, body), body, (goods) => ({
    ...goodsRow(goods),
    goods_img: picturesOf(state, goods)[0],
    ...more(goods),
  }));
}

endpoint('barter/goods/shopclass', (state, body, call) =>
  offers(state, body, call, (goods) => ({ distance: distance(goods) })),
);
endpoint('barter/list', (state, body, call) => offers(state, body, call));

/** Returns one page of a list, in the format of the newer endpoints. */
export function listWithPage<T>(rows: T[], body: Body, write: (row: T) => unknown) {
  const { data, paginated } = (page(rows, body, write) as Envelope).json as Body;
  return { list: data, page: { count: paginated.count, page: Number(body.page ?? 1), total: rows.length } };
}

endpoint('barter/goods/mygoods', (state, _, call) => {
  const goods = offered(state).filter(({ owner }) => owner === personOf(state, call));
  return listWithPage(goods, { size: 100 }, (one) => ({
    ...goodsRow(one),
    goods_img: picturesOf(state, one),
  }));
});
