import { goodsRow } from './goods';
import type { Goods } from './server/catalogue';
import { Envelope, endpoint, page } from './server/endpoint';

type Order = (one: Goods, other: Goods) => number;

const orders: Record<string, Order> = {
  new: (one, other) => Number(other.id) - Number(one.id),
  hot: (one, other) => other.sales - one.sales,
  price_desc: (one, other) => other.price - one.price,
  price_asc: (one, other) => one.price - other.price,
};

/** A topic whose types are the mall's categories. */
endpoint('topic/info', (state, body) => {
  const { topic_id, sort_by, type } = body;
  const category = state.categories.find(({ name }) => name === type);
  const goods = state.goods.filter(({ categoryId }) => !category || categoryId === category.id);
  const { data, paginated } = page(goods.sort(orders[sort_by]), body, goodsRow(state)).json;
  return new Envelope({
    code: 0,
    data: {
      topic_id,
      topic_title: '换季焕新专场',
      topic_description: '把好东西带回家',
      topic_image: state.picture('banner/0'),
      topic_type: state.categories.map(({ name }) => name),
      sub_goods: data,
    },
    paginated,
  });
});

endpoint('custom', (state, { custom_id }) => ({
  title: '山野好物节',
  topic_img: state.picture(`banner/${Number(custom_id) || 0}`),
}));

endpoint('custom/goods', (state, body) => {
  const { price_desc, sales_volume } = body;
  const turn = (price_desc ?? sales_volume) === 'asc' ? 1 : -1;
  const goods = state.goods.slice(0, 24);
  if (price_desc) goods.sort((one, other) => turn * (one.price - other.price));
  if (sales_volume) goods.sort((one, other) => turn * (one.sales - other.sales));
  return page(goods, body, (one) => ({
    goods_id: one.id,
    cat_id: one.categoryId,
    user_id: one.shopId,
    goods_sn: `G${one.id}`,
    goods_name: one.name,
    brand_id: one.brandId,
    goods_number: one.stock,
    market_price: one.marketPrice.toFixed(2),
    shop_price: one.price.toFixed(2),
    promote_price: '',
    goods_thumb: state.picture(`goods/${one.id}`),
    sales_volume: one.sales,
  }));
});
