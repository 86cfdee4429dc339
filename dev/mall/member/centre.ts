/*
 * Serves the parts of the member centre for followed shops, bank cards and the user's record. The
 * record is split: names, phone and picture are in `state.user`, the other fields are kept here,
 * and the answer joins both. Bank cards go into the list that the local life account owns.
 */
import { cards } from '../locallife/account';
import { logo } from '../locallife/pictures';
import { stores } from '../locallife/town';
import { endpoint, find, own, refusal, signedIn } from '../server/endpoint';
import { now, timeText } from '../server/time';
import { checkCode } from './login';

endpoint('user/collectstore', (state, _, call) => {
  signedIn(call);
  const row = (seller_type: number, { id, name }: { id: number; name: string }, logo_thumb: string) => ({
    ...{ ru_id: id, store_id: id, store_name: name, collectnum: 120 + (id % 77), seller_type, logo_thumb },
  });
  // Shops and stores become rows of the same form, told apart by `seller_type`, 1 for shops and 0
  // for stores. One set holds the followed ids of both as text, hence the `String`.
  return [
    ...state.shops.map((shop) => row(1, shop, state.picture(`shop/${shop.id}`))),
    ...stores(state).map((store) => row(0, store, logo(state, store))),
  ].filter(({ store_id }) => state.followedShops.has(String(store_id)));
});

const banks = ['工商银行', '江南银行', '海岸银行', '山城农商银行'].map((name, index) => ({
  ...{ brank_id: index + 2, brank_name: name, sort: index, status: 1, add_time: '2024-01-01 00:00:00' },
}));

endpoint('bank/list', () => banks);

endpoint('user/addCard', (state, { user_name, user_card, bank_id, user_mobile, code }, call) => {
  signedIn(call);
  checkCode(state, user_mobile, code);
  if (!user_name) throw refusal('请输入持卡人姓名');
  if (!/^\d{12,19}$/.test(user_card)) throw refusal('银行卡号有误');
  // The banks have their id as `brank_id`, so they get an `id` for the lookup. Ids start at 2: the
  // first bank is 2, the fourth 5.
  const bank = find(
    banks.map((one) => ({ ...one, id: one.brank_id })),
    bank_id,
  );
  cards(state).push({
    ...{ card_id: state.nextId(), user_id: state.user.id, user_name, user_card, bank_id: bank.id },
    ...{ user_mobile, create_time: timeText(now()) },
    ...{ brank_name: bank.brank_name, end_card_no: user_card.slice(-4) },
  });
});

/** The fields of the user's record that `MallState` doesn't have. A request that changes one must contain all. */
const profiles = own((state) => ({
  ...{ user_id: state.user.id, email: 'xiaoman@example.com', password: '8d969eef6ecad3c2', salt: '4711' },
  ...{ sex: 2, birthday: '1995-4-12', marriage: 0, education: 3, reg_time: 1_600_000_000, group_type: 0 },
}));

endpoint('user/update/info', (state, { type, ...record }, call) => {
  signedIn(call);
  const { user } = state;
  if (type === 'up') {
    // The password is compared with the stored one to see that the client sent back the whole
    // record it got from this endpoint.
    if (record.password !== profiles(state).password) throw refusal('资料不完整');
    Object.assign(profiles(state), record);
    user.nickName = record.nick_name;
    user.avatar = record.user_picture;
  }
  // These fields are spread last in the answer. `Object.assign` above also stores the request's
  // `nick_name` and `user_picture` in the profile, and the current values of the user must win
  // over such copies.
  const { name: user_name, nickName: nick_name, mobile: mobile_phone, avatar: user_picture } = user;
  return { data: { ...profiles(state), user_name, nick_name, mobile_phone, user_picture } };
});
