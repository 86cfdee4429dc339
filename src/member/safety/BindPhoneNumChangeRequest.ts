import { ask } from '@/common/ask';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { JsonObject } from '@/models/json';

/** Gives the account a phone number. True when the mall has done it; what went wrong is told. */
export class BindPhoneNumChangeRequest {
  bindPhoneNum(phone: string, code: string) {
    return this.send('user/bind', { phone, code }, phone);
  }

  changeBindPhoneNum(mobile: string, code: string) {
    return this.send('user/update/mobile', { mobile, code }, mobile);
  }

  private async send(endpoint: string, data: JsonObject, phone: string) {
    const request = await ask(endpoint, data, { toast: 'error', event: new OLUserTokenRefreshEvent(true) });
    // The next code for a new password goes to this number.
    const user = request?.isOfPresentUser && GlobalParams.current?.userInfo;
    if (user) user.mobile_phone = phone;
    return !!request;
  }
}
