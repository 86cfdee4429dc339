import { follow } from '@/common/changes/follow';
import { FormRow, FormRows } from '@/common/FormRow';
import { followUser } from '@/common/onOtherUser';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { AccountPasswordRequest, type PasswordType } from '../login/AccountPasswordRequest';
import { AccountPhone } from './AccountPhone';
import { PhoneNumberEvent } from './BindPhoneNumChangeRequest';
import { bindPhoneNumber } from './BindPhoneNumView';
import { SMSSendButtom } from './SMSSendButtom';

/** The form that sets the login password or the payment password. The shopper also has to type an SMS code. */
export const SetUpPawPage = view(() => new SetUpPawPageState());

class SetUpPawPageState extends ViewState<{ type: PasswordType }> {
  private password = new TextController();
  private confirm = new TextController();
  private code = new TextController();
  private phone = new AccountPhone();
  private hadWholeCode = false;

  override initState() {
    this.own(this.code.listen((code) => code.length === 6 && this.enable()));
    this.redrawWith(this.phone);
    follow(this, PhoneNumberEvent, this.phone);
    followUser(this, this.phone);
    if (!this.phone.value) this.phone.reload();
  }

  private enable() {
    this.setState(() => (this.hadWholeCode = true));
  }

  private submit = async () => {
    const { password, confirm, code, phone } = this;
    if (!password.text) return ZelvoBaseApp.showAndDismiss('normal', '请输入密码');
    if (password.text !== confirm.text)
      return ZelvoBaseApp.showAndDismiss('normal', '两次输入的密码不一致，请确认');
    const paw = password.text;
    const isSet = await new AccountPasswordRequest().updatePaw({
      type: this.props.type,
      paw,
      code: code.text,
      phoneNum: phone.value ?? '',
    });
    if (!isSet) return;
    ZelvoBaseApp.showAndDismiss('normal', '密码设置成功');
    // Keep the page open if the shopper has typed another password in the meantime.
    if (password.text === paw) this.route.close();
  };

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={this.props.type === 'login' ? '登录密码' : '支付密码'} />}
        body={
          <ScrollView class="h-full">
            <div class="m-2.5 overflow-hidden rounded-lg">
              <FormRows>
                <FormRow
                  label="设置新密码"
                  hint="请输入密码"
                  controller={this.password}
                  isPassword
                  isTextAtEnd
                />
                <FormRow
                  label="确认新密码"
                  hint="请再次输入新密码"
                  controller={this.confirm}
                  isPassword
                  isTextAtEnd
                />
              </FormRows>
            </div>
            <div class="m-2.5 overflow-hidden rounded-lg">
              <FormRows>
                <div class="flex min-h-[50px] items-center justify-between text-sm">
                  手机号
                  {this.phoneText()}
                </div>
                <FormRow
                  label="验证码"
                  hint="请输入验证码"
                  controller={this.code}
                  keyboard="code"
                  isTextAtEnd
                >
                  <SMSSendButtom phone={this.phone.value} />
                </FormRow>
              </FormRows>
            </div>
          </ScrollView>
        }
        bottomBar={
          <div>
            <div class="py-2.5">
              <SubmitButton text="确定修改" enabled={this.hadWholeCode} onTap={this.submit} />
            </div>
          </div>
        }
      />
    );
  }

  /**
   * Shows the phone number with some digits hidden, or a link to add a number. `AccountSafePage` opens this page only
   * if there is a number, but a payment opens it without checking that.
   */
  private phoneText() {
    const { value, state } = this.phone;
    if (value) return <span class="text-TextHintColor">{value.replace(/^(.{3}).{5}/, '$1****')}</span>;
    if (value === '')
      return (
        <Tappable class="py-3 text-action" onTap={() => bindPhoneNumber()}>
          绑定手机号
        </Tappable>
      );
    if (state !== 'failed') return undefined;
    return (
      <Tappable class="py-3 text-TextHintColor" onTap={() => this.phone.reload()}>
        {S.no_data}
      </Tappable>
    );
  }
}
