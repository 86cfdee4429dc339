import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askFor, silently } from '@/common/ask';
import { attempt } from '@/common/changes/attempt';
import { change } from '@/common/changes/change';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { signIn } from '@/core/login';
import { type Kind, required, strictRecord, text } from '@/models/record';
import { CredentialRequest } from './CredentialRequest';

const credential: Kind<string> = { ...text, strict: (value, key) => text.strict(value, key) || undefined };

/** A response without a token means that the login has failed, even if the response reports success. */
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
  /**
   * Signs the shopper in and returns whether that succeeded. If they try again in the meantime, only the last attempt
   * counts.
   */
  async login(login: Login) {
    const newToken = (await attempt(new NewLogin(login), { toast: 'error' }))?.newToken;
    if (newToken) signIn(newToken);
    return !!newToken;
  }

  /**
   * Creates an account and returns whether the shopper can now try to sign in. The result is also true if there was no
   * response, because the account might have been created.
   */
  async registe(registration: Registration) {
    const isOutdated = loginChanged();
    const advice = '注册可能已成功，请先尝试登录';
    const request = new CredentialRequest('user/register', { ...registration }, advice);
    if (!(await change(new Account(registration.user_name), request))) return request.isLost;
    if (!isOutdated()) this.singup(registration.phone);
    return true;
  }

  /** Signs in to a new account in the background. If that fails, the shopper can still sign in on the login page. */
  private async singup(mobile: string) {
    const isOutdated = loginChanged();
    const answer = await askFor(SignUpAnswer, 'user/signup', { mobile }, silently);
    if (answer?.session && !isOutdated()) signIn(answer.session);
  }
}

/** Returns a function that checks whether the shopper has signed in or out since this call. */
function loginChanged() {
  const token = ZelvoBaseApp.getToken();
  return () => ZelvoBaseApp.getToken() !== token;
}
