import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { latestTap } from '@/toolkit/latestTap';
import { pageStack } from '@/toolkit/pageStack';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { PasswordType } from '../login/AccountPasswordRequest';
import { bindPhoneNumber } from './BindPhoneNumView';
import { CheckUserPhoneRequest } from './CheckUserPhoneRequest';

/**
 * A page with links to the forms that change the login password and the payment password. Both forms need an SMS code,
 * so shoppers without a phone number have to add one first.
 */
export const AccountSafePage = view(() => new AccountSafePageState());

class AccountSafePageState extends ViewState {
  private changePassword = latestTap(
    (_: PasswordType) => new CheckUserPhoneRequest().check(),
    (hasPhone, type) => {
      if (hasPhone === undefined || !this.isOnTop) return;
      if (hasPhone) this.openPassword(type);
      else
        showAlert({
          title: '提示',
          message: '您还未绑定手机号，请先绑定手机号',
          buttons: [{ text: '取消' }, { text: '去设置', onTap: () => this.bindPhone(type) }],
        });
    },
  );

  private openPassword(type: PasswordType) {
    pageStack.push(<pages.SetUpPawPage type={type} />);
  }

  private bindPhone(type: PasswordType) {
    bindPhoneNumber(() => this.isOnTop && this.openPassword(type));
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="安全设置" />}
        body={
          <div class="m-2.5 divide-y divide-hairline overflow-hidden rounded-lg bg-WhiteColor">
            <Row label="登录密码" onTap={() => this.changePassword('login')} />
            <Row label="支付密码" onTap={() => this.changePassword('pay')} />
          </div>
        }
      />
    );
  }
}

const Row = ({ label, onTap }: { label: string; onTap: () => void }) => (
  <Tappable onTap={onTap}>
    <ZelvoRow class="min-h-[50px] pl-[15px]" isShowRightArrow>
      <span class="grow text-sm text-TextBlackColor">{label}</span>
    </ZelvoRow>
  </Tappable>
);
