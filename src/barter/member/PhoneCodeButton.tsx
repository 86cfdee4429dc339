import { call } from '@/common/ask';
import { attempt } from '@/common/changes/attempt';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { Countdown } from '@/toolkit/Countdown';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

const pause = 60;

/**
 * A button that requests an SMS code, at most once a minute. It is greyed out during that minute, and while the phone
 * number is incomplete.
 */
export const PhoneCodeButton = view(() => new PhoneCodeButtonState());

class PhoneCodeButtonState extends ViewState<{ phone: string }> {
  private countdown = new Countdown();
  private text = '获取验证码';
  private isSent = false;

  override initState() {
    this.own(() => this.countdown.stop());
    this.own(
      this.countdown.listen((left) =>
        this.setState(() => {
          if (left < pause) this.text = left ? `${left}秒` : '重新获取';
        }),
      ),
    );
  }

  private get isEnabled() {
    return !this.countdown.value && this.props.phone.length === 11;
  }

  private async sendPhoneCode() {
    const { phone } = this.props;
    const request = call('user/sms', { token: ZelvoBaseApp.getToken(), value: phone });
    if (!(await attempt(request, { failure: '请求失败' })) || !this.mounted) return;
    ZelvoBaseApp.showAndDismiss('normal', '发送成功');
    this.isSent = true;
    this.countdown.start(pause);
  }

  private tap() {
    if (this.isEnabled) this.sendPhoneCode();
    else if (!this.isSent) ZelvoBaseApp.showAndDismiss('normal', '请输入手机号');
  }

  build() {
    return (
      <Tappable
        class={`min-w-[73px] shrink-0 rounded-[5px] px-1.5 text-center text-xs leading-[29px] text-white tabular-nums ${this.isEnabled ? 'bg-barter' : 'bg-[#8e8e8e]'}`}
        onTap={() => this.tap()}
      >
        {this.text}
      </Tappable>
    );
  }
}
