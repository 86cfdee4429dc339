import { save } from '@/common/changes/save';
import { CredentialRequest } from './CredentialRequest';

export type PasswordType = 'login' | 'pay';

interface NewPassword {
  type: PasswordType;
  paw: string;
  /** Sent by SMS to the account's phone. */
  code: string;
  phoneNum: string;
}

class AccountPassword {
  constructor(readonly type: PasswordType) {}
}

export class AccountPasswordRequest {
  /** Sets a new password; the old one isn't asked for. */
  updatePaw({ type, paw, code, phoneNum }: NewPassword) {
    const data = { password: paw, phone: phoneNum, code, type: type === 'pay' ? '1' : '0' };
    const advice = '新密码可能已生效，请先试试';
    return save(new AccountPassword(type), new CredentialRequest('user/password', data, advice));
  }
}
