import { CommonDialog } from '@/common/CommonDialog';
import { FormRow } from '@/common/FormRow';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import type { Route } from '@/toolkit/pageStack';
import { showDialog } from '@/toolkit/showDialog';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { BindPhoneNumChangeRequest } from './BindPhoneNumChangeRequest';
import { SMSSendButtom } from './SMSSendButtom';

interface PhoneInputs {
  phoneNumControll: TextController;
  codeControll: TextController;
}

/** Two fields: one for a phone number, and one for the SMS code that is sent to that number. */
export const BindPhoneNumView = view(() => new BindPhoneNumViewState());

class BindPhoneNumViewState extends ViewState<PhoneInputs> {
  override initState() {
    this.redrawWith(this.props.phoneNumControll);
  }

  build() {
    const { phoneNumControll, codeControll } = this.props;
    return (
      <div class="divide-y divide-faint">
        <FormRow label="手机号:" hint="请输入手机号" controller={phoneNumControll} keyboard="phone" />
        <FormRow label="验证码:" hint="请输入验证码" controller={codeControll} keyboard="code">
          <SMSSendButtom phone={phoneNumControll.text} />
        </FormRow>
      </div>
    );
  }
}

interface PhoneQuestion {
  title: string;
  /** Called with the phone number and the SMS code that the shopper has typed. The callback has to close the dialog. */
  onConfirm: (phone: string, code: string, dialog: Route) => void;
  onCancel?: () => void;
}

/** Opens a dialog for a new phone number and the SMS code sent to it. */
export function askForPhoneNumber({ title, onConfirm, onCancel }: PhoneQuestion) {
  const inputs = { phoneNumControll: new TextController(), codeControll: new TextController() };
  const confirm = () => {
    const phone = inputs.phoneNumControll.text;
    const code = inputs.codeControll.text;
    if (phone && code) onConfirm(phone, code, dialog);
    else ZelvoBaseApp.showAndDismiss('error', '输入信息错误');
  };
  const dialog: Route = showDialog(
    <CommonDialog
      title={title}
      childWidget={<BindPhoneNumView {...inputs} />}
      negativeText="取消"
      positiveText="确定"
      onCloseEvent={() => {
        dialog.close();
        onCancel?.();
      }}
      onPositivePressEvent={confirm}
    />,
  );
  return dialog;
}

/**
 * Opens a dialog for adding the account's first phone number. When the shopper confirms, the dialog closes without
 * waiting for the mall's response.
 */
export function bindPhoneNumber(onBound?: () => void) {
  askForPhoneNumber({
    title: '绑定手机号',
    onConfirm: async (phone, code, dialog) => {
      dialog.close();
      if (await new BindPhoneNumChangeRequest().bindPhoneNum(phone, code)) onBound?.();
    },
  });
}
