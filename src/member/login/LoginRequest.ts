import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor, silently } from '@/common/ask';
import { attempt } from '@/common/changes/attempt';
import { change } from '@/common/changes/change';
import { signIn } from '@/core/login';
import { type Kind, required, strictRecord, text } from '@/models/record';
import { CredentialRequest } from './CredentialRequest';

const credential: Kind<string> = { ...text, strict: (value, key) => text.strict(value, key) || undefined };

/** An answer without a token is a failed login, whatever else it says. */
class LoginAnswer extends strictRecord({ token: required(credential) }) {}
class SignUpAnswer extends strictRecord({ session: credential }) {}

export type Login =
  { type: '0'; user_name: string; password: string } | { type: '1'; user_name: string; code: string };

export interface Registration {
  user_name: string;
  password: string;
  phone: string;
  code: string;
}

class NewLogin extends ZelvoBaseRequest<Login> {
  endpoint = 'user/newlogin';

  get newToken() {
    return this.answer(LoginAnswer)?.token;
  }

  override isSuccess() {
    return !!this.newToken;
  }
}

class Account {
  constructor(readonly name: string) {}
}

/** Signs in or creates an account. Failures are shown as toasts. */
export class LoginRequest {
  /** Returns whether the shopper is signed in. Only the last try counts, even if its page has been closed. */
  async login(login: Login) {
    const newToken = (await attempt(new NewLogin(login), { toast: 'error' }))?.newToken;
    if (newToken) signIn(newToken);
    return !!newToken;
  }

  /** Returns whether the shopper can try to sign in: the account was created, or may have been if no answer came. */
  async registe(registration: Registration) {
    const isOutdated = loginChanged();
    const advice = '注册可能已成功，请先尝试登录';
    const request = new CredentialRequest('user/register', { ...registration }, advice);
    if (!(await change(new Account(registration.user_name), request))) return request.isLost;
    if (!isOutdated()) this.singup(registration.phone);
    return true;
  }

  /** Signs a new account in, in the background. If that fails, the shopper can still sign in with the account. */
  private async singup(mobile: string) {
    const isOutdated = loginChanged();
    const answer = await askFor(SignUpAnswer, 'user/signup', { mobile }, silently);
    if (answer?.session && !isOutdated()) signIn(answer.session);
  }
}

/** Returns a function that tells whether somebody has signed in or out since. */
function loginChanged() {
  const token = ZelvoBaseApp.getToken();
  return () => ZelvoBaseApp.getToken() !== token;
}
