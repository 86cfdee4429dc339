/*
 * Handles accounts: registration, login, passwords and the phone number. Logging in replaces
 * `state.user`, which the other endpoints take as the current user. Requests that rely on a text
 * message code go through `checkCode` before they change anything.
 */
import { action, endpoint, own, refusal, signedIn } from '../server/endpoint';
import type { MallState } from '../server/MallState';
import { smsCodes } from '../user';

/**
 * Starts with the same object as `state.user`, not a copy, so a new password or phone number
 * applies to the next login as well.
 */
const accounts = own((state) => [state.user]);

export function checkCode(state: MallState, phone: string, code: string) {
  // The test for an empty code is needed: a phone without a code gives undefined, which would
  // equal a code missing from the request.
  if (!code || smsCodes(state).get(phone) !== code) throw refusal('验证码错误');
}

const byPhone = (state: MallState, phone: string) => accounts(state).find(({ mobile }) => mobile === phone);

/** Type "0": login with name and password, "1": login with phone number and code. */
endpoint('user/newlogin', (state, { type, user_name, password, code }) => {
  // For this type, `user_name` contains the phone number.
  if (type === '1') checkCode(state, user_name, code);
  const user =
    type === '1'
      ? byPhone(state, user_name)
      : accounts(state).find((one) => one.name === user_name && one.password === password);
  if (!user) throw refusal(type === '1' ? '该手机号尚未注册' : '账号或密码错误');
  state.user = user;
  return { token: `login-${state.nextId()}` };
});

// Adds the account without logging in. Names and phone numbers must be new, since the login takes
// the first account that matches.
endpoint('user/register', (state, { user_name, password, phone, code }) => {
  checkCode(state, phone, code);
  if (accounts(state).some(({ name }) => name === user_name)) throw refusal('该账号已被注册');
  if (byPhone(state, phone)) throw refusal('该手机号已被注册');
  accounts(state).push({
    ...{ id: state.nextId(), name: user_name, nickName: user_name, mobile: phone },
    ...{ password, payPassword: '', avatar: '', money: 0, points: 0 },
  });
});

// Logs in to an account that already has this phone number. It creates none, and it returns the
// login as `session`, not as `token`.
endpoint('user/signup', (state, { mobile }) => {
  const user = byPhone(state, mobile);
  if (!user) throw refusal('请先注册');
  state.user = user;
  return { session: `login-${state.nextId()}` };
});

/** Type "0": the login password, "1": the payment password. */
endpoint('user/password', (state, { type, password, phone, code }) => {
  checkCode(state, phone, code);
  const user = byPhone(state, phone);
  if (!user) throw refusal('该手机号尚未注册');
  if (type === '1') user.payPassword = password;
  else user.password = password;
});

endpoint('user/checked/phone', (state, _, call) => {
  signedIn(call);
  return state.user.mobile !== '';
});

/**
 * Sets the phone number of the current user. A number that any account has is refused, even the
 * user's own, which keeps `byPhone` unambiguous.
 */
function bind(state: MallState, phone: string, code: string) {
  checkCode(state, phone, code);
  if (byPhone(state, phone)) throw refusal('该手机号已绑定其他账号');
  state.user.mobile = phone;
}

endpoint('user/bind', (state, { phone, code }) => bind(state, phone, code));
endpoint('user/update/mobile', (state, { mobile, code }) => bind(state, mobile, code));

/** Removes the phone number from the account. */
action('phone/forget', (state) => {
  state.user.mobile = '';
});
