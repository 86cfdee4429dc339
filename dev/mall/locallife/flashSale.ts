import { cents } from '../balance';
import { seckillOf } from '../goodsDetail';
import { action, endpoint, find, own, page, sameId } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { now } from '../server/time';
import { goodsPicture } from './pictures';
import { slides } from './stores';
import { type VoucherGoods, vouchers } from './town';

const saleId = 1;
const hour = 3600;

/** When each time slot starts, and when the last one ends. In a new session, the second slot is running. */
const times = own(() => [-3, -1, 2, 5, 8].map((hours) => now() + hours * hour));

const statusOf = (state: MallState, place: number) => {
  const [begin, end] = times(state).slice(place);
  return now() < begin! ? 0 : now() < end! ? 1 : 2;
};

/** Makes the running time slot end after the given number of seconds. */
action('flashSale/ends', (state, { seconds }) => {
  const running = times(state).findIndex((_, place) => statusOf(state, place) === 1);
  times(state)[running + 1] = now() + seconds;
});

/** Returns the vouchers on sale in a time slot. Each slot has a quarter of all vouchers. */
const goodsAt = (state: MallState, place: number) =>
  vouchers(state).filter((_, index) => index % 4 === place);

const flashPrice = ({ price }: VoucherGoods) => cents(price * 0.7);

/** Returns the flash sale of a voucher, if one is running. */
export function flashSaleOf(state: MallState, goods: VoucherGoods) {
  const place = [0, 1, 2, 3].find((one) => statusOf(state, one) === 1 && goodsAt(state, one).includes(goods));
  if (place === undefined) return undefined;
  const [begin, end] = times(state).slice(place);
  return {
    id: goods.id + 1_000_000,
    sec_id: saleId,
    tb_id: place + 1,
    goods_id: goods.id,
    sec_price: flashPrice(goods).toFixed(2),
    sec_num: '100',
    sec_limit: '3',
    begin_time: String(begin),
    start_time: String(begin),
    end_time: String(end),
    title: '限时秒杀',
  };
}

/** Returns the price of a voucher. The flash sale price applies only if the request contains the id of the sale. */
export const priceNow = (state: MallState, goods: VoucherGoods, sale: unknown) =>
  flashSaleOf(state, goods) && sameId(sale, saleId) ? flashPrice(goods) : goods.price;

const captions = ['即将开始', '进行中', '已结束'];
const clock = (seconds: number) => new Date((seconds + 8 * hour) * 1000).toISOString().slice(11, 16);

endpoint('seckill/data/time', (state) => ({
  seckill_id: saleId,
  data: times(state)
    .slice(0, 4)
    .map((begin, place) => ({
      title: captions[statusOf(state, place)],
      time: clock(begin),
      end_time: times(state)[place + 1],
      tb_id: place + 1,
      status: String(statusOf(state, place)),
    })),
}));

/** Ids of the mall's own products that are also on sale in the running time slot. */
const mallGoods = [107, 115];

endpoint('seckill/data/list', (state, body) => {
  const place = body.tb_id ? Number(body.tb_id) - 1 : 1;
  const ofMall = statusOf(state, place) === 1 ? mallGoods.map((id) => find(state.goods, id)) : [];
  const rows = [
    ...ofMall.map((goods) => ({
      goods_id: goods.id,
      goods_name: goods.name,
      goods_thumb: state.picture(`goods/${goods.id}`),
      sec_price: seckillOf(state, goods).sec_price,
      shop_price: goods.price.toFixed(2),
    })),
    ...goodsAt(state, place).map((goods) => ({
      goods_id: goods.id,
      goods_name: goods.name,
      goods_thumb: goodsPicture(state, goods),
      sec_price: flashPrice(goods).toFixed(2),
      shop_price: goods.price.toFixed(2),
    })),
  ];
  const sold = ['29', '57.5', '100', '0', '86'];
  return page(rows, body, (row) => ({
    ...row,
    sec_num: 100,
    sec_limit: 3,
    salf: statusOf(state, place) ? sold[Number(row.goods_id) % sold.length] : '0',
  }));
});

endpoint('seckill/banner', (state) =>
  slides(state)
    .filter(({ ad_type }) => ad_type !== 4)
    .map((slide) => ({ ...slide, sec_id: saleId })),
);
