import { call } from '@/common/ask';
import { attempt } from '@/common/changes/attempt';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { Countdown } from '@/toolkit/Countdown';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';

interface SMSSendButtomProps {
  /** The phone number that the SMS code is sent to. */
  phone?: string;
  title?: string;
  /** Background colour while no countdown is running. Blue by default. */
  normalColor?: string;
}

const seconds = 59;

/**
 * A button that requests an SMS code and then shows a countdown. The countdown doesn't block the button, because the
 * shopper might have to correct the phone number and request another code.
 */
export const SMSSendButtom = view(() => new SMSSendButtomState());

class SMSSendButtomState extends ViewState<SMSSendButtomProps> {
  private countdown = new Countdown();
  private isSent = false;

  override initState() {
    this.own(() => this.countdown.stop());
    this.redrawWith(this.countdown);
  }

  private async send() {
    const { phone = '' } = this.props;
    if (phone.length !== 11) {
      ZelvoBaseApp.showAndDismiss('normal', '手机号错误');
      return;
    }
    const request = call('send/sms', { mobile_phone: phone, type: '7' });
    if (!(await attempt(request, { toast: 'error' })) || !this.mounted) return;
    this.isSent = true;
    if (!this.countdown.value) this.countdown.start(seconds);
  }

  build() {
    const { title = '获取验证码', normalColor = 'var(--color-action)' } = this.props;
    const left = this.countdown.value;
    return (
      <Tappable
        class={`shrink-0 rounded-[5px] px-2 py-1.5 text-center text-xs whitespace-nowrap tabular-nums ${left ? 'bg-[#ededed] text-[#767676] in-data-[look=night]:bg-[#333333] in-data-[look=night]:text-[#999999]' : 'text-white'}`}
        style={{ backgroundColor: left ? undefined : normalColor }}
        onTap={() => this.send()}
      >
        {this.isSent ? `重新获取${left || ''}` : title}
      </Tappable>
    );
  }
}
