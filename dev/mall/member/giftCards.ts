/*
 * Lets the user receive a gift card, choose one of the gifts it offers and follow the delivery.
 * The card in `received` decides whether the list of gifts is empty. An ordered gift goes to the
 * front of `pickUps`, which the order list reads and the confirmation of receipt changes.
 */
import { photo, yuan } from '../goods';
import { endpoint, find, own, page, refusal, signedIn } from '../server/endpoint';

interface PickUp {
  id: number;
  cardNo: string;
  goodsId: unknown;
  /**
   * A gift ordered here starts as `await_ship`. Confirming the receipt sets `finished`, whatever
   * the status was before.
   */
  status: 'await_ship' | 'shipped' | 'finished';
}

const statusTexts = { await_ship: '待发货', shipped: '已发货', finished: '已完成' };

/** Gifts ordered with a card. A new session has 14 gifts, and about every third gift is on its way. */
const pickUps = own((state): PickUp[] =>
  Array.from({ length: 14 }, (_, index) => ({
    id: 8140 - index,
    cardNo: String(6_688_202_600_880_016 - (index % 4)),
    goodsId: state.goods[(index * 5 + 2) % state.goods.length]!.id,
    status: index === 1 || index % 3 === 0 ? 'shipped' : 'finished',
  })),
);

/** The user's gift card. Until the user receives or unbinds a card, any card number in a request counts as theirs. */
const received = own((): { cardNo?: string | null } => ({}));

/** Any card number can be received once, with the password 123456. */
endpoint('giftcard/user/receive', (state, { card_no, password }, call) => {
  signedIn(call);
  if (password !== '123456') throw refusal('礼品卡卡号或密码错误');
  if (received(state).cardNo === card_no) throw refusal('该礼品卡已被领取');
  received(state).cardNo = card_no;
  return { gift_gard_id: Number(card_no), gift_sn: card_no };
});

endpoint('giftcard/unbind', (state, _, call) => {
  signedIn(call);
  // Only null counts as no card. In a new session the field is undefined, so the first unbinding
  // succeeds even if no card was received.
  if (received(state).cardNo === null) throw refusal('没有可解绑的礼品卡');
  received(state).cardNo = null;
});

endpoint('giftcard/goods', (state, body, call) => {
  signedIn(call);
  // The default applies to undefined but not to null. Before any card is received, the request's
  // number is therefore compared with itself and matches. After unbinding, null matches no card
  // number and the list is empty.
  const { cardNo = body.card_no } = received(state);
  // A card offers all goods that cost less than 150 yuan.
  const gifts = cardNo === body.card_no ? state.goods.filter(({ price }) => price < 150) : [];
  return page(gifts, body, (goods) => ({
    ...{ goods_id: goods.id, goods_name: goods.name, img: photo(state, `goods/${goods.id}`) },
    ...{ allow_pick_up: 1, shop_price: goods.price, formatted_shop_price: yuan(goods.price) },
  }));
});

endpoint('giftcard/flow/done', (state, { card_no, goods_id, address_id }, call) => {
  signedIn(call);
  find(state.addresses, address_id);
  const goods = find(state.goods, goods_id);
  // The gift is kept without its address. It goes first because the list is shown in the order of
  // the array.
  pickUps(state).unshift({ id: state.nextId(), cardNo: card_no, goodsId: goods.id, status: 'await_ship' });
});

endpoint('giftcard/order/list', (state, body, call) => {
  signedIn(call);
  return page(pickUps(state), body, ({ id, cardNo, goodsId, status }) => {
    const { name, price } = find(state.goods, goodsId);
    // The order number is the id added to a fixed base, so 8140 gives G20260408140.
    return {
      ...{ card_no: cardNo, order_id: id, order_sn: `G${20_260_400_000 + id}`, order_status_code: status },
      ...{ label_order_status: statusTexts[status], total_fee: '0.00', formated_total_fee: yuan(0) },
      goods_list: {
        ...{ goods_id: goodsId, goods_name: name, goods_number: 1, goods_price: price },
        img: photo(state, `goods/${goodsId}`),
      },
    };
  });
});

endpoint('giftcard/order/affirmReceived', (state, { order_id }, call) => {
  signedIn(call);
  find(pickUps(state), order_id).status = 'finished';
});
