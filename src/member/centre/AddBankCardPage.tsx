import { type Asking, silently } from '@/common/ask';
import { FormRow, FormRows } from '@/common/FormRow';
import { PickHelper } from '@/common/PickHelper';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { SMSSendButtom } from '@/member/safety/SMSSendButtom';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { BankCardRequest, type BankNameModel } from './BankCardRequest';

/** The form that adds a bank card. The page stays open afterwards, so that the shopper can add another card. */
export const AddBankCardPage = view(() => new AddBankCardPageState());

class AddBankCardPageState extends ViewState {
  private userName = new TextController();
  private cardNum = new TextController();
  private bankName = new TextController();
  private phone = new TextController();
  private code = new TextController();
  private banks?: BankNameModel[];
  private bank?: BankNameModel;
  private hadWholeCode = false;

  override initState() {
    this.redrawWith(this.phone);
    this.own(this.code.listen((code) => code.length === 6 && this.enable(true)));
    this.loadBanks(silently);
  }

  private async loadBanks(options?: Asking) {
    const banks = await new BankCardRequest().getBlankNameList(options);
    if (banks?.length) this.banks = banks;
  }

  private enable(isEnabled: boolean) {
    this.setState(() => (this.hadWholeCode = isEnabled));
  }

  private chooseBank = oneAtATime(async () => {
    if (!this.banks) await this.loadBanks();
    const { banks } = this;
    if (!banks || !this.isOnTop) return;
    PickHelper.openModalPicker({
      columns: [banks.map(({ brank_name = '' }) => brank_name)],
      onConfirm: ([index = 0]) => {
        this.bank = banks[index];
        this.bankName.text = this.bank?.brank_name ?? '';
      },
    });
  });

  private bind = async () => {
    const blankId = this.bank?.brank_id;
    if (blankId === undefined) {
      ZelvoBaseApp.showAndDismiss('normal', '请选择所属银行');
      return;
    }
    const card = {
      userName: this.userName.text,
      cardNum: this.cardNum.text,
      blankId,
      phone: this.phone.text,
      code: this.code.text,
    };
    if (!(await new BankCardRequest().bindBlankCard(card))) return;
    ZelvoBaseApp.showAndDismiss('normal', '添加成功');
    // Each card needs a new SMS code, so disable the button until the shopper has typed the next code.
    this.enable(false);
  };

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="添加银行卡" />}
        body={
          <ScrollView class="h-full">
            <div class="h-2.5" />
            <FormRows>
              <FormRow label="持卡人姓名" hint="请输入持卡人姓名" controller={this.userName} isTextAtEnd />
              <FormRow
                label="银行卡号"
                hint="请输入银行卡号"
                controller={this.cardNum}
                keyboard="number"
                isTextAtEnd
              />
              <FormRow
                label="所属银行"
                hint="请选择所属银行"
                controller={this.bankName}
                isTextAtEnd
                onTap={this.chooseBank}
              />
              <FormRow
                label="银行预留手机号"
                hint="请输入银行预留手机号"
                controller={this.phone}
                keyboard="phone"
                isTextAtEnd
              />
              <FormRow label="验证码" hint="请输入验证码" controller={this.code} keyboard="code" isTextAtEnd>
                <SMSSendButtom phone={this.phone.text} />
              </FormRow>
            </FormRows>
          </ScrollView>
        }
        bottomBar={
          <div>
            <div class="py-2.5">
              <SubmitButton text="绑定" enabled={this.hadWholeCode} onTap={this.bind} />
            </div>
          </div>
        }
      />
    );
  }
}
