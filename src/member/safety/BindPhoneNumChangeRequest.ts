import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import type { Results } from '@/common/changes/Results';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { GlobalParams } from '@/core/GlobalParams';
import type { JsonObject } from '@/models/json';

/** Fired when the account's phone number has changed. */
export class PhoneNumberEvent {}

/** Sets the account's phone number. Both methods return whether the number was saved, and show a toast if it wasn't. */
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
    // The number might have changed, so remove it from the stored profile. Pages that need the number then load it from
    // the mall.
    const user = GlobalParams.current?.userInfo;
    if (user) user.mobile_phone = '';
    return !!isDone;
  }
}
