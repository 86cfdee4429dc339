import { MineInfoRequest } from '@/api/MineInfoRequest';
import { tellFailure, withoutToast } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { GlobalParams } from '@/core/GlobalParams';
import { Loaded } from '@/toolkit/Loaded';

/**
 * The account's phone number, which receives the SMS codes. The value is `''` if the account has no phone number, and
 * undefined until the number has been loaded.
 */
export class AccountPhone extends Loaded<string> {
  override value = GlobalParams.current?.userInfo?.mobile_phone || undefined;

  constructor() {
    super(async () => {
      const request = new MineInfoRequest();
      const info = await ZelvoBaseApp.whileLoading(request.getuserInfo());
      if (!info) tellFailure(request, withoutToast);
      return info && (info.userInfo?.mobile_phone ?? '');
    });
  }

  /** Drops the old number before loading the new one, so that no SMS code is sent to the old number. */
  override refresh() {
    this.clear();
    return this.reload();
  }
}
