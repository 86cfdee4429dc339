import { type Asking, ask } from '@/common/ask';

export class CheckUserPhoneRequest {
  /** Returns whether the account has a phone number, or undefined if the request has failed. */
  async check(options?: Asking): Promise<boolean | undefined> {
    const request = await ask('user/checked/phone', {}, options);
    const hasPhone = request && (request.getData() ?? false);
    return typeof hasPhone === 'boolean' ? hasPhone : undefined;
  }
}
