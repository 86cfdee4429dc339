import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import type { Results } from '@/common/changes/Results';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { JsonObject } from '@/models/json';

/** The account has another phone number: codes go there. */
export class PhoneNumberEvent {}

/** Gives the account a phone number. True when the mall has done it; what went wrong is told. */
export class BindPhoneNumChangeRequest {
  bindPhoneNum(phone: string, code: string) {
    return this.send('user/bind', { phone, code });
  }

  changeBindPhoneNum(mobile: string, code: string, results: Results) {
    return this.send('user/update/mobile', { mobile, code }, results);
  }

  private async send(endpoint: string, data: JsonObject, results?: Results) {
    const also = [new OLUserTokenRefreshEvent(true)];
    const telling = { toast: 'error', also, results, isHarmless: true } as const;
    const isDone = await change(new PhoneNumberEvent(), call(endpoint, data), telling);
    // Where the next code goes, the mall has to be asked.
    const user = GlobalParams.current?.userInfo;
    if (user) user.mobile_phone = '';
    return !!isDone;
  }
}
