import { silently } from '@/common/ask';
import { follow } from '@/common/changes/follow';
import { Results } from '@/common/changes/Results';
import { LoadedView } from '@/common/LoadedView';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { AccountPhone } from './AccountPhone';
import { BindPhoneNumChangeRequest, PhoneNumberEvent } from './BindPhoneNumChangeRequest';
import { askForPhoneNumber } from './BindPhoneNumView';
import { CheckUserPhoneRequest } from './CheckUserPhoneRequest';

/**
 * The page where shoppers change the phone number of their account, or add one. `phoneNum` is the current number, if
 * the caller knows it.
 */
export const BindPhoneNumPage = view(() => new BindPhoneNumPageState());

class BindPhoneNumPageState extends ViewState<{ phoneNum?: string }> {
  private phone = new AccountPhone();

  override initState() {
    follow(this, PhoneNumberEvent, this.phone);
    followUser(this, this.phone);
    if (this.props.phoneNum) this.phone.value = this.props.phoneNum;
    if (!this.phone.value) this.phone.reload();
    this.checkPhone();
  }

  private async checkPhone() {
    const hasPhone = await new CheckUserPhoneRequest().check(silently);
    if (hasPhone === false) this.after(200, () => this.bindFirst());
  }

  /**
   * Asks the shopper to add a phone number, then closes the page. If the mall hasn't responded, keeps the page open and
   * checks whether the number was saved.
   */
  private async bindFirst() {
    if (!this.isOnTop) return;
    const outcome = await this.askForNumber('绑定手机号').closed;
    if (outcome === 'done') ZelvoBaseApp.showAndDismiss('normal', '手机号绑定成功');
    if (outcome === 'unsure') this.checkPhone();
    else this.route.close();
  }

  private askForNumber(title: string, onCancel?: () => void) {
    return askForPhoneNumber({
      title,
      onCancel,
      onConfirm: async (phone, code, dialog) => {
        const isDone = await new BindPhoneNumChangeRequest().changeBindPhoneNum(
          phone,
          code,
          new Results('查看手机号', () => dialog.close('unsure')),
        );
        if (isDone) dialog.close('done');
      },
    });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="手机号管理" />}
        body={
          <LoadedView of={this.phone}>
            {(phone) => (
              <Tappable
                class="m-2.5 overflow-hidden rounded-lg bg-WhiteColor"
                onTap={() =>
                  phone ? this.askForNumber('修改手机号', () => this.route.close()) : this.bindFirst()
                }
              >
                <ZelvoRow class="min-h-[50px] pl-[15px]" isShowRightArrow>
                  <span class="grow text-sm text-TextBlackColor">
                    {phone ? '修改绑定手机号' : '绑定手机号'}
                  </span>
                  <span class="text-xs text-TextHintColor">{phone.replace(/^(.{3}).{4}/, '$1****')}</span>
                </ZelvoRow>
              </Tappable>
            )}
          </LoadedView>
        }
      />
    );
  }
}
