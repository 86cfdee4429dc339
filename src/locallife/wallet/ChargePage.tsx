import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askForList } from '@/common/ask';
import { Payment } from '@/common/payment/Payment';
import { SubmitButton } from '@/common/SubmitButton';
import { WalletEvent } from '@/core/events/WalletEvent';
import { UsNumberTextInputFormatter } from '@/kit/UsNumberTextInputFormatter';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { BankCardModel } from '@/models/BankCardModel';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadUserIndex } from '../common/loadUserIndex';
import { balanceChanged, tellDone } from '../common/tellPaid';

class UserAccountWithdrawalRequest extends ZelvoBaseRequest {
  endpoint = 'user/account/withdrawal';
}

/** A merchant has money from the balance sent to the first of the own bank cards. */
export const ChargePage = view(() => new ChargePageState());

class ChargePageState extends ViewState {
  private amount = new TextController();
  private cards = this.loadCards();
  private payment = new Payment(this, {
    thing: () => new WalletEvent('withdrawal'),
    label: '查看提现记录',
    open: () => this.route.close(),
  });

  override initState() {
    loadUserIndex({ quiet: true });
  }

  /** Also a withdrawal whose outcome is unknown may have changed the balance. */
  override dispose() {
    balanceChanged();
  }

  private loadCards() {
    return askForList(BankCardModel, 'user/getcard', {}, { toast: 'error', quiet: true });
  }

  private fillIn() {
    this.amount.text = HomeUserIndexRequest.mCurrentUserModel?.user_money ?? '0.00';
  }

  private confirm() {
    const amount = this.amount.text;
    if (!(Number(amount) > 0)) {
      ZelvoBaseApp.showAndDismiss('error', '请输入提现金额');
      return;
    }
    showAlert({
      title: '提示',
      message: `确认要将金额${amount}元提现到银行卡中吗？`,
      buttons: [{ text: '取消' }, { text: '确定', onTap: () => this.withdraw(amount) }],
    });
  }

  private async withdraw(amount: string) {
    const isDone = await this.payment.submit(amount, async () => {
      // Where the money goes must be known: cards that didn't come are asked for again.
      const cards = (await this.cards) ?? (await (this.cards = this.loadCards()));
      if (!cards) return false;
      const card_id = cards[0]?.card_id ?? '0';
      const request = await this.payment.send(new UserAccountWithdrawalRequest({ amount, card_id }));
      if (request && !request.isSuccess()) ZelvoBaseApp.showAndDismiss('error', request.getErrInfo());
      return request?.isSuccess();
    });
    if (!isDone) return;
    tellDone(this, { title: '提交成功，请耐心等待审核！' });
    if (!this.mounted) balanceChanged();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="提现" />}
        body={
          <>
            <div class="m-2.5 rounded-[10px] bg-WhiteColor p-[15px]">
              <div class="text-[15px] text-TextBlackColor">提现金额</div>
              <div class="mt-3 flex items-center gap-2 border-b border-LineColor/50 text-[28px] font-bold text-TextBlackColor">
                ￥
                <TextField
                  class="h-14 placeholder:text-[17px] placeholder:font-normal"
                  controller={this.amount}
                  formatters={[UsNumberTextInputFormatter]}
                  keyboard="decimal"
                  hint="请输入提现金额"
                />
                <Tappable
                  class="shrink-0 p-2 text-[15px] font-normal text-action"
                  onTap={() => this.fillIn()}
                >
                  全部
                </Tappable>
              </div>
            </div>
            <div class="h-5" />
            <SubmitButton text="确定提现" enabled onTap={() => this.confirm()} />
          </>
        }
      />
    );
  }
}
