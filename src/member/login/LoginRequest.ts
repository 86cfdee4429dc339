import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ask, askFor } from '@/common/ask';
import { signIn } from '@/core/login';
import { type Kind, required, strictRecord, text } from '@/models/record';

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

/** True when the mall has done it; what went wrong is told. */
export class LoginRequest {
  async login(login: Login) {
    const isOutdated = loginChanged();
    const answer = await askFor(LoginAnswer, 'user/newlogin', { ...login }, { toast: 'error' });
    if (!answer || isOutdated()) return false;
    signIn(answer.token);
    return true;
  }

  async registe(registration: Registration) {
    if (!(await ask('user/register', { ...registration }))) return false;
    await this.singup(registration.phone);
    return true;
  }

  /** The account exists by now, also when this second step fails. */
  private async singup(mobile: string) {
    const isOutdated = loginChanged();
    const answer = await askFor(SignUpAnswer, 'user/signup', { mobile }, { failure: null });
    if (answer?.session && !isOutdated()) signIn(answer.session);
  }
}

/** Tells later whether somebody has signed in or out since. */
function loginChanged() {
  const token = ZelvoBaseApp.getToken();
  return () => ZelvoBaseApp.getToken() !== token;
}
