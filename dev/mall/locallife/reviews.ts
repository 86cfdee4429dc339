/*
 * Builds sample reviews for a session's stores, answers requests for one voucher's reviews and
 * accepts new ones. `reviews` derives its list from `stores`, and `create_comment` later changes
 * that same array in place, so a following read shows the new entry. `reviewRow` maps a review to
 * the field names of the answer, both for a single voucher here and for a whole store in the store
 * endpoints.
 */
import { endpoint, find, own, page, refusal, sameId, sharedEndpoint, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { goodsPicture } from './pictures';
import { stores, vouchers } from './town';
import { orders } from './vouchers';

interface Review {
  id: number;
  storeId: number;
  goodsId: number;
  name: string;
  picture: string;
  time: string;
  content: string;
  photos: string[];
}

const people = ['阿哲', '云边', '木子李', '秋水', '南风知我意', '大橙子', '一只柚子'];
const opinions = [
  '环境干净，服务也热情，周末人多，建议早点来。',
  '第三次来了，味道一直稳定。团购券直接核销，不用排队，很方便。',
  '性价比很高，朋友聚会首选！',
  '位置有点难找，在二楼，上楼左转就到。东西是真的不错，下次带家里人来。',
];

/** Customers' reviews, latest first. The first store has the most, and every fifth store has none. */
export const reviews = own((state): Review[] =>
  stores(state).flatMap((store, number) =>
    Array.from({ length: number === 0 ? 26 : (number * 3) % 5 }, (_, index) => {
      // Reviews go round the store's goods: with 14 goods, review 14 is about the first one again.
      // The day counts down from 28, so a store can't have more than 28 of these reviews.
      const goods = store.goods[index % store.goods.length]!;
      return {
        id: store.id * 100 + index,
        storeId: store.id,
        goodsId: goods.id,
        name: people[(number + index) % people.length]!,
        picture: state.picture(`avatar/${(number + index) % 9}`),
        time: `2026-12-${String(28 - index).padStart(2, '0')} 19:${10 + index}`,
        content: opinions[(number + index) % opinions.length]!,
        photos: [2, 3, 4].slice(index % 4).map((view) => goodsPicture(state, goods, view)),
      };
    }),
  ),
);

export const reviewRow = (state: MallState) => (review: Review) => ({
  add_time: review.time,
  comment_id: review.id,
  comment_rank: 5,
  content: review.content,
  id_value: review.goodsId,
  img_url: review.photos,
  ru_id: review.storeId,
  user_id: state.user.id,
  user_name: review.name,
  user_picture: review.picture,
});

sharedEndpoint(
  'goods/fictitious/comment',
  ({ id }, state) => vouchers(state).some((goods) => sameId(goods.id, id)),
  (state, body) => {
    const written = reviews(state).filter(({ goodsId }) => sameId(goodsId, body.id));
    // The rows are taken out of the answer that `page` builds, because here the list sits beside
    // `is_comment`.
    return { is_comment: false, list: page(written, body, reviewRow(state)).json.data };
  },
);

endpoint('goods/fictitious/create_comment', (state, { id, img_url = '', content, orderid }, call) => {
  signedIn(call);
  // Voucher orders are searched before the session's other orders, so they win if an id occurs in
  // both.
  const bought = [...orders(state), ...state.orders].find((order) => sameId(order.id, orderid));
  if (!bought) throw refusal('没有找到该订单');
  if (bought.isCommented) throw refusal('该订单已点评');
  if (!content) throw refusal('请填写点评内容');
  bought.isCommented = true;
  // An order without a `voucherId` is marked as reviewed, but adds nothing to the list of voucher
  // reviews.
  if (!('voucherId' in bought)) return;
  const goods = find(vouchers(state), id);
  // Adding at the front keeps the latest review first. Splitting an empty `img_url` gives one
  // empty string, which the filter drops, so a review without photos gets an empty list.
  reviews(state).unshift({
    id: state.nextId(),
    storeId: goods.storeId,
    goodsId: goods.id,
    name: state.user.nickName,
    picture: state.user.avatar,
    time: '刚刚',
    content,
    photos: img_url.split(',').filter(Boolean),
  });
});
