import { attempt } from '@/common/changes/attempt';
import { CredentialRequest } from './CredentialRequest';

export type PasswordType = 'login' | 'pay';

interface NewPassword {
  type: PasswordType;
  paw: string;
  /** The code that was sent to the account's phone number by SMS. */
  code: string;
  phoneNum: string;
}

export class AccountPasswordRequest {
  /** Sets a new password. The mall checks an SMS code instead of the old password. */
  updatePaw({ type, paw, code, phoneNum }: NewPassword) {
    const data = { password: paw, phone: phoneNum, code, type: type === 'pay' ? '1' : '0' };
    const advice = '新密码可能已生效，请先尝试使用';
    return attempt(new CredentialRequest('user/password', data, advice));
  }
}
