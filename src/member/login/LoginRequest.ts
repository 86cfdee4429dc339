import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askFor, silently } from '@/common/ask';
import { attempt } from '@/common/changes/attempt';
import { change } from '@/common/changes/change';
import { signIn } from '@/core/login';
import { type Kind, required, strictRecord, text } from '@/models/record';
import { CredentialRequest } from './CredentialRequest';

const credential: Kind<string> = { ...text, strict: (value, key) => text.strict(value, key) || undefined };

/** Without a token nobody is signed in, whatever else the answer says. */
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

/** What went wrong is told. */
export class LoginRequest {
  /** Of several the last one counts, also when its page has been left. */
  async login(login: Login) {
    const newToken = (await attempt(new NewLogin(login), { toast: 'error' }))?.newToken;
    if (newToken) signIn(newToken);
    return !!newToken;
  }

  /** Whether the shopper can sign in with it, as far as is known. */
  async registe(registration: Registration) {
    const isOutdated = loginChanged();
    const advice = '注册可能已成功，请先尝试登录';
    const request = new CredentialRequest('user/register', { ...registration }, advice);
    if (!(await change(new Account(registration.user_name), request))) return request.isLost;
    if (!isOutdated()) this.singup(registration.phone);
    return true;
  }

  /** The account exists by now, also when this second step fails. So nobody waits for it. */
  private async singup(mobile: string) {
    const isOutdated = loginChanged();
    const answer = await askFor(SignUpAnswer, 'user/signup', { mobile }, silently);
    if (answer?.session && !isOutdated()) signIn(answer.session);
  }
}

/** Tells later whether somebody has signed in or out since. */
function loginChanged() {
  const token = ZelvoBaseApp.getToken();
  return () => ZelvoBaseApp.getToken() !== token;
}
