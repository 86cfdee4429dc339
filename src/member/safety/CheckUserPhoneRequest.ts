import { type Asking, ask } from '@/common/ask';

export class CheckUserPhoneRequest {
  /** Whether the account has a phone number; nothing when that can't be told. */
  async check(options?: Asking): Promise<boolean | undefined> {
    const request = await ask('user/checked/phone', {}, options);
    const hasPhone = request && (request.getData() ?? false);
    return typeof hasPhone === 'boolean' ? hasPhone : undefined;
  }
}
