/*
 * Keeps the shopper's invoice headers and records which orders have been invoiced. A header is
 * added or edited under review, becomes usable once the approve action sets it to 1, and can then
 * be chosen for a finished order. Invoicing an order puts its id into a set, which removes it from
 * the list of orders that can be invoiced. The handlers change the stored array and set in place,
 * so they depend on getting the same objects back for the same state.
 */
import { regionsOf } from './regions';
import { action, type Body, endpoint, find, own, refusal, sameId, signedIn } from './server/endpoint';
import type { MallState, Order } from './server/MallState';
import { now } from './server/time';

interface Invoice {
  id: number;
  /** The texts that the shopper typed, by the keys of the API. */
  texts: Record<string, string>;
  regions: ReturnType<typeof regionsOf>;
  /** 0: under review, 1: approved, 2: rejected. */
  review: 0 | 1 | 2;
  time: number;
}

const keys = [
  'company_name',
  'tax_id',
  'company_address',
  'company_telephone',
  'bank_of_deposit',
  'bank_account',
  'consignee_name',
  'consignee_mobile_phone',
  'consignee_address',
];

/**
 * The id is woven into the tax id, so that samples differ: 301 gives 91440101MA5C3018K2X, whose 19
 * characters also pass the check in written.
 */
const sample = (id: number, company: string, regions: number[], review: Invoice['review']): Invoice => ({
  id,
  texts: {
    company_name: company,
    tax_id: `91440101MA5C${id}8K2X`,
    company_address: '广州市天河区体育西路18号',
    company_telephone: '020-38001234',
    bank_of_deposit: '江南银行天河支行',
    bank_account: `622200001111${id}`,
    consignee_name: '林小满',
    consignee_mobile_phone: '13800138000',
    consignee_address: '科技路18号1203房',
  },
  regions: regionsOf(regions),
  review,
  time: 1_700_000_000 + id,
});

/**
 * One approved and one rejected header, so a new state can show both outcomes of an invoice
 * request. The first has no town, which the detail answer reports as 0.
 */
const headers = own(() => [
  sample(301, '广州满月文化传播有限公司', [440_000, 440_100, 440_104], 1),
  sample(302, '广州市天河区小满花店', [440_000, 440_200, 440_203, 440_203_001], 2),
]);
const invoiced = own(() => new Set<number>());

/**
 * Shared by the list and by the request for an invoice, so both apply the same rule.
 */
const canBeInvoiced = (state: MallState) => (order: Order) =>
  order.status === 'finished' && !invoiced(state).has(order.id);

endpoint('order/invoice/list', (state, _, call) => {
  signedIn(call);
  return state.orders.filter(canBeInvoiced(state)).map((order) => ({
    order_id: order.id,
    order_amount: order.lines.reduce((sum, line) => sum + line.price * line.number, 0).toFixed(2),
    ru_id: order.shopId,
    seller_name: find(state.shops, order.shopId).name,
    goods: order.lines.map((line) => ({
      goods_name: find(state.goods, line.goodsId).name,
      goods_thumb: state.picture(`goods/${line.goodsId}`),
      goods_number: line.number,
      goods_attr: '',
      goods_price: line.price.toFixed(2),
    })),
  }));
});

// Pages count from 1: page 2 with size 10 gives slice(10, 20), and a page past the end is empty.
// Regions go out by name here, whereas the detail answer has ids as well.
endpoint('invoice/list', (state, { page, size }, call) => {
  signedIn(call);
  return headers(state)
    .slice((page - 1) * size, page * size)
    .map(({ id, texts, regions, review, time }) => ({
      id,
      user_id: state.user.id,
      ...texts,
      audit_status: review,
      add_time: time,
      country: 1,
      province: regions[0]?.name,
      city: regions[1]?.name,
      district: regions[2]?.name,
    }));
});

endpoint('user/invoice/detail', (state, { invoice_id }) => {
  const { id, texts, regions } = find(headers(state), invoice_id);
  const [province, city, district, town] = regions;
  return {
    country: 1,
    invoice: {
      id,
      ...texts,
      country: 1,
      province: province?.id,
      city: city?.id,
      district: district?.id,
      town: town?.id ?? 0,
      province_name: province?.name,
      city_name: city?.name,
      district_name: district?.name,
      town_name: town?.name,
    },
  };
});

/** Returns the invoice header in a request. After each change, the header has to be reviewed again. */
function written(body: Body) {
  // Only 15 to 20 digits or capital letters pass. A missing tax id is tested as the text
  // "undefined" and refused too.
  if (!/^[0-9A-Z]{15,20}$/.test(body.tax_id)) throw refusal('纳税人识别码有误');
  // Copies only the listed keys, so other fields of the request never end up in the stored texts.
  return {
    texts: Object.fromEntries(keys.map((key) => [key, body[key]])),
    regions: regionsOf([body.province, body.city, body.district, body.town]),
    review: 0 as const,
    time: now(),
  };
}

endpoint('user/invoice/add', (state, body) => {
  // The new header is complete before push runs, so a refused tax id leaves the list unchanged.
  headers(state).push({ id: state.nextId(), ...written(body) });
});

endpoint('user/invoice/update', (state, body) => {
  // Overwrites everything but the id. An approved header falls back to 0, and order/invoice/add
  // refuses it until it is approved again.
  Object.assign(find(headers(state), body.id), written(body));
});

endpoint('user/invoice/delete', (state, { id }) => {
  const all = headers(state);
  all.splice(all.indexOf(find(all, id)), 1);
});

endpoint('order/invoice/add', (state, { order_id, invoice_id }) => {
  // Eligibility is tested again here, so a second request for the same order is refused. An
  // unknown or unfinished order gets the same message.
  const order = state.orders.filter(canBeInvoiced(state)).find(({ id }) => sameId(id, order_id));
  if (!order) return refusal('该订单已申请过发票');
  if (find(headers(state), invoice_id).review !== 1) return refusal('发票抬头尚未通过审核');
  // Comes after the header check, so an order refused because of its header can still be invoiced
  // later.
  invoiced(state).add(order.id);
  return { msg: '申请成功，发票将随后寄出' };
});

action('invoice/approve', (state, { company_name }) => {
  // Takes the first header with exactly this company name, and does nothing if there is none.
  const header = headers(state).find(({ texts }) => texts.company_name === company_name);
  if (header) header.review = 1;
});
