import { type Body, type Call, endpoint, find, own, refusal, sameId } from '../server/endpoint';
import type { Address, MallState } from '../server/MallState';
import { now, timeText } from '../server/time';
import { listWithPage, neighbour, type OfferedGoods, offered, personOf, picturesOf } from './goods';

interface Contact {
  name: string;
  mobile: string;
  detailed: string;
}

/** One person's part in an exchange. */
interface Side {
  person: number;
  contact: Contact;
  /** 0: the seller hasn't answered, 1: agreed, 2: goods sent, 4: they have arrived, -1: refused. */
  progress: number;
  waybill: string;
}

interface Exchange {
  id: number;
  sn: string;
  /** The goods that the starter wants. */
  goods: OfferedGoods;
  number: number;
  /** The goods that the starter offers in return. `units` are value units that they add, or offer instead. */
  given?: { goods: OfferedGoods; number: number };
  units: string;
  /** The person who asked for the goods. */
  starter: Side;
  /** The person who owns the goods. */
  seller: Side;
  time: number;
  sent?: number;
  received?: number;
}

const contactOf = ({ consignee, mobile, regions, street }: Address): Contact => ({
  name: consignee,
  mobile,
  detailed: regions.map(({ name }) => name).join('') + street,
});

const neighbourly: Contact = {
  name: '陈屿',
  mobile: '13700137000',
  detailed: '广东省广州市海珠区新港西路135号6栋402房',
};

const sideOf = (state: MallState, person: number, progress = 0): Side => ({
  person,
  contact: person === state.user.id ? contactOf(state.addresses[0]!) : neighbourly,
  progress,
  waybill: '',
});

type Sample = [asked: string, given: string | undefined, units: string, seller: number, starter: number];

/** The exchanges of a new session, latest first. All are between the user and the neighbour. */
const samples: Sample[] = [
  ['图画书', '香薰蜡烛', '10.00', 0, 0],
  ['速开帐篷', '篮球', '60.00', 1, 1],
  ['龟背竹', undefined, '65.00', 2, 1],
  ['紫砂壶', '龟背竹', '0.00', 1, 1],
  ['篮球', undefined, '45.00', -1, -1],
  ...Array.from({ length: 9 }, (): Sample => ['香薰蜡烛', '图画书', '0.00', 4, 4]),
];

const exchanges = own((state): Exchange[] => {
  const named = (name: string) => offered(state).find(({ title }) => title.includes(name))!;
  return samples.map(([asked, given, units, sellerProgress, starterProgress], index) => {
    const goods = named(asked);
    const starter = goods.owner === neighbour ? state.user.id : neighbour;
    const time = now() - 1800 - index * 70_000;
    return {
      id: 640 - index,
      sn: `YW${timeText(time).replace(/\D/g, '')}`,
      goods,
      number: asked === '龟背竹' ? 2 : 1,
      given: given ? { goods: named(given), number: 1 } : undefined,
      units,
      seller: sideOf(state, goods.owner, sellerProgress),
      starter: sideOf(state, starter, starterProgress),
      time,
      sent: sellerProgress >= 2 ? time + 4000 : undefined,
      received: sellerProgress === 4 ? time + 60_000 : undefined,
    };
  });
});

/** Returns the tab in which a person sees an exchange. */
function tabOf({ seller, starter, given }: Exchange, own: Side) {
  if (seller.progress < 0) return '3';
  if (seller.progress === 0) return '0';
  if (seller.progress === 4 && starter.progress === 4) return '4';
  return own.progress === 1 && (own === seller || given) ? '1' : '2';
}

const ownSide = (exchange: Exchange, person: number) =>
  [exchange.seller, exchange.starter].find((side) => side.person === person);

/** Returns the fields that both the list and the page of an exchange contain. */
function exchangeRow(exchange: Exchange, person: number) {
  const { goods, given, seller, starter } = exchange;
  return {
    order_id: exchange.id,
    order_sn: exchange.sn,
    goods_id: goods.id,
    title: goods.title,
    number: exchange.number,
    user_goods_id: given?.goods.id,
    user_goods_num: given?.number,
    pay_type: given ? (Number(exchange.units) ? 3 : 0) : 1,
    pay_money: exchange.units,
    seller: seller.person === person ? 1 : 0,
    seller_id: seller.person,
    user_id: starter.person,
    merch_pay_status: seller.progress,
    pay_status: starter.progress,
    merch_Logistics_no: seller.waybill,
    user_Logistics_no: starter.waybill,
    time: timeText(exchange.time),
  };
}

endpoint('barter/order/list', (state, body, call) => {
  const person = personOf(state, call);
  const { status = 'all' } = body;
  const found = exchanges(state).filter((exchange) => {
    const side = ownSide(exchange, person);
    return side && (status === 'all' || tabOf(exchange, side) === status);
  });
  return listWithPage(found, body, (exchange) => {
    const { goods, given } = exchange;
    return {
      ...exchangeRow(exchange, person),
      goods_img: picturesOf(state, goods),
      shield_price: goods.price.toFixed(2),
      price: exchange.units,
      user_goods: given && {
        goods_id: given.goods.id,
        goods_img: picturesOf(state, given.goods),
        title: given.goods.title,
        price: given.goods.price.toFixed(2),
        user_goods_num: given.number,
      },
    };
  });
});

/** Returns an exchange, the user's own side in it, and the other person's side. */
function taking(state: MallState, id: unknown, call: Call) {
  const exchange = find(exchanges(state), id);
  const own = ownSide(exchange, personOf(state, call));
  if (!own) throw refusal('没有找到相关内容');
  return { exchange, own, other: own === exchange.seller ? exchange.starter : exchange.seller };
}

endpoint('barter/order/detial', (state, { orderid }, call) => {
  const { exchange, own } = taking(state, orderid, call);
  const { goods, given, seller, starter, sent, received } = exchange;
  return {
    ...exchangeRow(exchange, own.person),
    goods_img: picturesOf(state, goods),
    price: goods.price.toFixed(2),
    deliver_time: sent ? timeText(sent) : '',
    operation_time: received ? timeText(received) : '',
    address: seller.contact,
    user_address_list: starter.contact,
    user_goods: given && {
      goods_img: picturesOf(state, given.goods).join(),
      title: given.goods.title,
      price: given.goods.price.toFixed(2),
      num: given.number,
    },
  };
});

function answer({ seller, starter, goods, number, given }: Exchange, status: 1 | -1) {
  if (seller.progress !== 0) throw refusal('该订单已处理');
  if (status === 1) {
    if (goods.stock < number || (given && given.goods.stock < given.number)) throw refusal('库存不足');
    goods.stock -= number;
    if (given) given.goods.stock -= given.number;
  }
  seller.progress = starter.progress = status;
}

endpoint('barter/order/uporderstatus', (state, { orderid, status, courier_number }, call) => {
  const { exchange, own, other } = taking(state, orderid, call);
  if (status === 1 || status === -1) {
    if (own !== exchange.seller) throw refusal('只有卖家可以处理该订单');
    answer(exchange, status);
  } else if (status === 2) {
    if (own.progress !== 1) throw refusal('订单当前不能发货');
    if (!courier_number) throw refusal('请输入快递单号');
    own.progress = 2;
    own.waybill = courier_number;
    exchange.sent = now();
  } else if (status === 3) {
    if (other.progress !== 2) throw refusal('对方尚未发货');
    other.progress = 4;
    exchange.received = now();
    // If the starter gives only value units, they have nothing to send.
    if (!exchange.given) own.progress = 4;
  } else throw refusal('参数错误');
});

/** Returns the goods and their number. Refuses if there aren't enough in stock. */
function available(state: MallState, id: unknown, number: unknown) {
  const goods = find(offered(state), id);
  if (!(Number(number) >= 1 && Number(number) <= goods.stock)) throw refusal('库存不足');
  return { goods, number: Number(number) };
}

endpoint('barter/order/creat', (state, body: Body, call) => {
  const person = personOf(state, call);
  const { goods, number } = available(state, body.goods_id, body.number);
  if (goods.owner === person) throw refusal('不能交换自己的商品');
  const contact = contactOf(find(state.addresses, body.address_id));
  const given = body.pay_type === 1 ? undefined : available(state, body.user_goods_id, body.user_goods_num);
  if (given && !sameId(given.goods.owner, person)) throw refusal('没有找到相关内容');
  const units = body.pay_type === 0 ? 0 : Number(body.shield_num);
  if (![0, 1, 3].includes(body.pay_type) || !(units > 0 || (units === 0 && given)))
    throw refusal('请选择换出的商品或衡值豆');
  const time = now();
  const list = exchanges(state);
  const id = Math.max(...list.map((one) => one.id)) + 1;
  list.unshift({
    id,
    sn: `YW${timeText(time).replace(/\D/g, '')}${id}`,
    goods,
    number,
    given,
    units: units.toFixed(2),
    seller: sideOf(state, goods.owner),
    starter: { ...sideOf(state, person), contact },
    time,
  });
});
