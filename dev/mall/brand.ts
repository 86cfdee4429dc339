import { endpoint, find, sameId } from './server/endpoint';

endpoint('brand/detail', (state, { brand_id }) => {
  const brand = find(state.brands, brand_id);
  const goods = state.goods.filter(({ brandId }) => sameId(brandId, brand.id));
  return {
    brand_id: brand.id,
    brand_name: brand.name,
    brand_letter: brand.letter,
    brand_link: '',
    brand_logo: state.picture(`brand/${brand.id}`),
    brand_background_img: state.picture(`wide/${goods[0]!.id}`),
    goods_summary: { total_goods_count: goods.length, new_goods_count: 2, hot_goods_count: 3 },
  };
});

endpoint('brand/goods/category', (state, { brand_id }) => {
  const ids = new Set(
    state.goods.filter((one) => sameId(one.brandId, brand_id)).map((one) => one.categoryId),
  );
  return state.categories
    .filter(({ id }) => ids.has(id))
    .map(({ id, name }) => ({ id, name, image: state.picture(`category/${id}`) }));
});
