import { ask } from '@/common/ask';

export type PasswordType = 'login' | 'pay';

interface NewPassword {
  type: PasswordType;
  paw: string;
  /** Sent by SMS to the account's phone. */
  code: string;
  phoneNum: string;
}

export class AccountPasswordRequest {
  /** Sets a new password; the old one isn't asked for. */
  updatePaw({ type, paw, code, phoneNum }: NewPassword) {
    return ask('user/password', { password: paw, phone: phoneNum, code, type: type === 'pay' ? '1' : '0' });
  }
}
