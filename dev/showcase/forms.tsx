import { FormRow, FormRows } from '@/common/FormRow';
import { LockedFields } from '@/common/LockedFields';
import { PickHelper } from '@/common/PickHelper';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { FormField } from '@/toolkit/FormField';
import { Notifier } from '@/toolkit/Notifier';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { ShowcasePage } from '../ShowcasePage';

const banks = ['工商银行', '江南银行'];

/** The components of a form. Its fields stay visible above the keyboard, and are locked while it is sent. */
export default view(() => new FormPieceState());

class FormPieceState extends ViewState {
  private name = new TextController();
  private bank = new TextController();
  private code = new TextController();
  private remark = new TextController();
  private isSent = new Notifier(false);

  override initState() {
    this.redrawWith(this.name, this.bank);
  }

  private async submit() {
    this.isSent.value = true;
    await ZelvoBaseApp.whileLoading(new Promise<void>((resolve) => this.after(3000, resolve)));
    this.isSent.value = false;
    ZelvoBaseApp.showAndDismiss('success', '提交成功');
  }

  build() {
    return (
      <ShowcasePage title="表单">
        <LockedFields while={this.isSent} class="flex flex-col gap-2.5 pt-2.5">
          <FormRows>
            <FormRow label="姓名" isRequired hint="请输入您的姓名" controller={this.name} />
            <FormRow
              label="银行"
              isRequired
              hint="请选择所属银行"
              controller={this.bank}
              onTap={() =>
                PickHelper.openModalPicker({
                  columns: [banks],
                  onConfirm: ([index = 0]) => void (this.bank.text = banks[index]!),
                })
              }
            />
            <FormRow label="验证码" hint="请输入验证码" controller={this.code} keyboard="number">
              <Tappable class="p-2 text-sm text-TextColor" onTap={() => void (this.code.text = '123456')}>
                填入
              </Tappable>
            </FormRow>
          </FormRows>
          <FormField
            class="bg-WhiteColor p-[15px] text-TextBlackColor"
            lines={4}
            hint="备注"
            label="备注"
            controller={this.remark}
          />
        </LockedFields>
        <div class="h-2.5" />
        <SubmitButton
          text="提交"
          enabled={!!this.name.text && !!this.bank.text}
          onTap={() => this.submit()}
        />
      </ShowcasePage>
    );
  }
}
