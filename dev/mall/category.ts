import { yuan } from './goods';
import type { Goods } from './server/catalogue';
import { endpoint, page, sharedEndpoint } from './server/endpoint';

type Group = [name: string, ...children: [name: string, goodsId: number][]];

// The groups of subcategories in each category, in the order of the catalogue. Each subcategory has the id of the
// product whose picture it shows.
const groups: Group[][] = [
  [
    ['手机通讯', ['手机', 101], ['轻薄手机', 102], ['智能手表', 104]],
    ['影音娱乐', ['降噪耳机', 103], ['蓝牙音箱', 105], ['微单相机', 106], ['手机配件', 102]],
  ],
  [
    ['餐厨水具', ['马克杯', 107], ['保温杯', 113], ['茶具', 112]],
    ['家居装饰', ['台灯', 108], ['香薰蜡烛', 109], ['抱枕', 110], ['绿植盆栽', 111]],
    ['本季新品'],
  ],
  [
    ['面部护理', ['面霜', 114], ['口红', 115]],
    ['个人护理', ['洗发水', 116], ['身体乳', 118], ['香水', 117]],
  ],
  [
    ['新鲜水果', ['苹果', 119], ['橙子', 120]],
    ['茶饮零食', ['茶叶', 121], ['蜂蜜', 122], ['咖啡豆', 123], ['坚果', 124]],
  ],
  [
    ['服装', ['T恤', 125], ['衬衫', 126], ['连衣裙', 127]],
    ['鞋包配饰', ['跑步鞋', 128], ['手提包', 129], ['棒球帽', 130]],
  ],
  [
    ['玩具', ['积木', 131], ['毛绒玩偶', 132], ['早教机', 135]],
    ['图书用品', ['图画书', 133], ['儿童水杯', 134]],
  ],
  [
    ['运动', ['篮球', 136], ['瑜伽垫', 137]],
    ['户外', ['帐篷', 138], ['双肩包', 139], ['徒步鞋', 140]],
  ],
];

/** Returns a category. The picture and the children have several keys, because pages read different ones. */
const node = (id: number, name: string, picture: string, children?: unknown[]) => ({
  drp_type: false,
  id,
  name,
  cat_img: picture,
  haschild: children?.length ? 1 : 0,
  cat_id: children,
  image: picture,
  ad_img: picture,
  children: children ?? [],
});

endpoint('category', (state) =>
  state.categories.map(({ id, name }, place) =>
    node(
      id,
      name,
      state.picture(`category/${id}`),
      groups[place]!.map(([group, ...children], row) =>
        node(
          id * 10 + row,
          group,
          '',
          children.map(([child, goodsId], cell) =>
            node(id * 1000 + row * 100 + cell, child, state.picture(`goods/${goodsId}`)),
          ),
        ),
      ),
    ),
  ),
);

const sorts: Record<string, (goods: Goods) => number> = {
  1: ({ sales }) => sales,
  2: ({ price }) => price,
};

/** The products of a subcategory: first those of its main category, then all others. */
sharedEndpoint(
  'goods/list',
  (body) => body.per_page !== undefined,
  (state, { id, keyword, sort_key, sort_value, page: number, per_page }) => {
    const category = Math.floor(Number(id) / 1000);
    const found = state.goods
      .filter(({ name, brief }) => (name + brief).includes(keyword))
      .sort((one, other) => Number(other.categoryId === category) - Number(one.categoryId === category));
    const value = sorts[sort_key];
    if (value) found.sort((one, other) => (sort_value ? 1 : -1) * (value(one) - value(other)));
    return page(found, { page: number, size: per_page }, (goods) => ({
      goods_id: goods.id,
      goods_name: goods.name,
      shop_price: goods.price.toFixed(2),
      goods_thumb: state.picture(`goods/${goods.id}`),
      goods_number: goods.stock,
      market_price: goods.marketPrice.toFixed(2),
      sales_volume: goods.sales,
      brand_name: '',
      market_price_formated: yuan(goods.marketPrice),
      shop_price_formated: yuan(goods.price),
    }));
  },
);
