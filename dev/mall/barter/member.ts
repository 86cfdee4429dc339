import { Envelope, endpoint, find, own, refusal, signedIn } from '../server/endpoint';
import { categoryNames, personOf } from './goods';

// The categories that people would like to receive goods from, by the person's id.
const needs = own((state) => new Map<number, number[]>([[state.user.id, [21, 41]]]));

endpoint('barter/my/needs', (state, _, call) =>
  (needs(state).get(personOf(state, call)) ?? []).map((cat_id) => ({
    cat_id,
    cat_name: categoryNames.get(cat_id),
  })),
);

endpoint('barter/my/upneeds', (state, { cat_id = '' }, call) => {
  const ids = String(cat_id).split(',').filter(Boolean).map(Number);
  if (ids.length > 3) throw refusal('最多添加3个分类');
  if (!ids.every((id) => categoryNames.has(id))) throw refusal('没有找到相关内容');
  needs(state).set(personOf(state, call), ids);
});

/** The bestsellers. The other lists of this answer are empty. */
endpoint('home/goods', (state) => {
  const goods = state.goods
    .toSorted((one, other) => other.sales - one.sales)
    .slice(0, 12)
    .map((one, place) => ({
      goods_id: one.id,
      brand_id: one.brandId,
      cat_id: one.categoryId,
      goods_name: one.name,
      goods_img: state.picture(`goods/${one.id}`),
      pu: one.price.toFixed(2),
      vip: `¥${(one.price * 0.9).toFixed(2)}`,
      shop_price: one.price.toFixed(2),
      is_best: 1,
      is_hot: 1,
      is_new: 0,
      count: 0,
      shield_price: place % 3 === 2 ? '0.00' : (one.price * 0.1).toFixed(2),
    }));
  return { data_list: { best: [], hot: [], products: [] }, date_list: [], hot: goods, important: [] };
});

endpoint('user/level', (state, _, call) => {
  signedIn(call);
  const level = {
    rank_id: 7,
    rank_name: 'VIP会员',
    min_price: '2000.00',
    max_price: '999999.00',
    discount: 95,
  };
  return { user_money: state.user.money.toFixed(2), level: [level] };
});

endpoint('barter/my/banner', (state) =>
  ['zelvo://share', '', ''].map((link, index) => ({
    banner_id: index + 1,
    img_url: state.picture(`banner/${index}`),
    link,
    status: 1,
    title: '',
  })),
);

endpoint('user/vip', (state) =>
  [104, 113, 129, 138].map((id) => {
    const goods = find(state.goods, id);
    return {
      goods_id: goods.id,
      goods_thumb_vip: state.picture(`wide/${id}`),
      shop_price: goods.price.toFixed(2),
      volume: goods.sales,
      goods_name: goods.name,
    };
  }),
);

endpoint('user/collectgoods', (state, _, call) => {
  signedIn(call);
  return [...state.collected].map((id) => {
    const goods = find(state.goods, id);
    return {
      goods_name: goods.name,
      shop_price: goods.price.toFixed(2),
      goods_thumb: state.picture(`goods/${id}`),
      goods_stock: goods.stock,
      goods_id: id,
      extension_code: '',
    };
  });
});

/** The code in every text message from the sample mall. */
const messageCode = '123456';

endpoint('user/sms', (_, { value }) => {
  if (!/^1\d{10}$/.test(value)) throw refusal('请输入正确的手机号码');
});

endpoint('user/authentication', (_, body, call) => {
  signedIn(call);
  if (body.code !== messageCode) throw refusal('验证码错误');
  if (!/^\d{17}[\dX]$/.test(body.self_num)) throw refusal('身份证号码有误');
  if (!body.front_of_id_card || !body.reverse_of_id_card) throw refusal('请上传身份证照片');
});

// The answers of this endpoint have a different format.
endpoint('barter/goods/upload', async (state, { image }) => {
  if (!(image instanceof File))
    return new Envelope({ status: { succeed: 0, error_code: '101', error_desc: '请选择图片' } });
  return new Envelope({ status: { succeed: 1 }, data: { img_url: await state.keep(image) } });
});
