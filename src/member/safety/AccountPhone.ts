import { MineInfoRequest } from '@/api/MineInfoRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { tellFailure } from '@/common/ask';
import { GlobalParams } from '@/core/GlobalParams';
import { Loaded } from '@/toolkit/Loaded';

/** The phone number of the account, to which codes go; empty when it has none. */
export class AccountPhone extends Loaded<string> {
  override value = GlobalParams.current?.userInfo?.mobile_phone || undefined;

  constructor() {
    super(async () => {
      const request = new MineInfoRequest();
      const info = await ZelvoBaseApp.whileLoading(request.getuserInfo());
      if (!info) tellFailure(request, { failure: null, opensLogin: true });
      return info && (info.userInfo?.mobile_phone ?? '');
    });
  }

  /** Until the new number has come there is none: a code must not go to the old one. */
  override refresh() {
    this.clear();
    return this.reload();
  }
}
