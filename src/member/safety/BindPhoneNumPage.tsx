import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { BindPhoneNumChangeRequest } from './BindPhoneNumChangeRequest';
import { askForPhoneNumber } from './BindPhoneNumView';
import { CheckUserPhoneRequest } from './CheckUserPhoneRequest';

/** Changes the phone number of the account, which the opener tells if it knows it. An account without one gets one. */
export const BindPhoneNumPage = view(() => new BindPhoneNumPageState());

class BindPhoneNumPageState extends ViewState<{ phoneNum?: string }> {
  private phoneNum = '';
  private hasPhone = false;

  override initState() {
    this.phoneNum = this.props.phoneNum ?? '';
    this.hasPhone = this.phoneNum.length === 11;
    this.checkPhone();
  }

  private async checkPhone() {
    const hasPhone = await new CheckUserPhoneRequest().check({ quiet: true, failure: null });
    if (hasPhone === false) this.after(200, () => this.bindFirst());
    else if (hasPhone) this.setState(() => (this.hasPhone = true));
  }

  /** Without a number there is nothing else to do here. */
  private async bindFirst() {
    if (!this.isOnTop) return;
    await askForPhoneNumber({
      title: '绑定手机号',
      onConfirm: async (phone, code, dialog) => {
        if (!(await this.bind(phone, code))) return;
        ZelvoBaseApp.showAndDismiss('normal', '手机号绑定成功');
        dialog.close();
      },
    }).closed;
    this.route.close();
  }

  private change() {
    askForPhoneNumber({
      title: '修改手机号',
      onCancel: () => this.route.close(),
      onConfirm: async (phone, code, dialog) => {
        if (!(await this.bind(phone, code))) return;
        dialog.close();
        this.setState(() => (this.phoneNum = phone));
      },
    });
  }

  private bind(phone: string, code: string) {
    return new BindPhoneNumChangeRequest().changeBindPhoneNum(phone, code);
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="手机号管理" />}
        body={
          this.hasPhone && (
            <Tappable
              class="m-2.5 overflow-hidden rounded-lg bg-WhiteColor active:opacity-60"
              onTap={() => this.change()}
            >
              <ZelvoRow class="min-h-[50px] pl-[15px]" isShowRightArrow>
                <span class="grow text-sm text-TextBlackColor">修改绑定手机号</span>
                <span class="text-xs text-TextHintColor">
                  {this.phoneNum.replace(/^(.{3}).{4}/, '$1****')}
                </span>
              </ZelvoRow>
            </Tappable>
          )
        }
      />
    );
  }
}
