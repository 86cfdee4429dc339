import { attempt } from '@/common/changes/attempt';
import { CredentialRequest } from './CredentialRequest';

export type PasswordType = 'login' | 'pay';

interface NewPassword {
  type: PasswordType;
  paw: string;
  /** Sent by SMS to the account's phone. */
  code: string;
  phoneNum: string;
}

export class AccountPasswordRequest {
  /** Sets a new password. This needs an SMS code, but not the old password. */
  updatePaw({ type, paw, code, phoneNum }: NewPassword) {
    const data = { password: paw, phone: phoneNum, code, type: type === 'pay' ? '1' : '0' };
    const advice = '新密码可能已生效，请先试试';
    return attempt(new CredentialRequest('user/password', data, advice));
  }
}
