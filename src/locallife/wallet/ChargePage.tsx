import { ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { askForList } from '@/common/ask';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { followUser } from '@/common/onOtherUser';
import { SubmitButton } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { WalletEvent } from '@/core/events/WalletEvent';
import { ZelvoMainDataEvent } from '@/core/events/ZelvoMainDataEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { UsNumberTextInputFormatter } from '@/kit/UsNumberTextInputFormatter';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { BankCardModel } from '@/models/BankCardModel';
import { Loaded } from '@/toolkit/Loaded';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { TextField } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { loadAccountFor, loadUserIndex } from '../common/loadUserIndex';
import { tellDone } from '../common/tellDone';

class UserAccountWithdrawalRequest extends ZelvoBaseRequest {
  endpoint = 'user/account/withdrawal';
}

/**
 * If the response to a withdrawal was lost, a dialog leads the merchant back to the account page, which then shows the
 * list of withdrawals.
 */
const withdrawals = new Results('查看记录', (form) => form.close('withdrawals'));

/** The form for transferring money from a merchant's balance to their first bank card. */
export const ChargePage = view(() => new ChargePageState());

class ChargePageState extends ViewState {
  private amount = new TextController();
  private cards = new Loaded(() =>
    askForList(BankCardModel, 'user/getcard', {}, { toast: 'error', quiet: true }),
  );

  override initState() {
    this.cards.reload();
    followUser(this, this.cards);
    loadAccountFor(this);
  }

  override dispose() {
    ZelvoEventBus.eventBus.fire(new ZelvoMainDataEvent('EVENT_REFRESH_USER_ACCOUNT_PRICE'));
  }

  /** Enters the whole balance as the amount. Reloads the balance first if it may be outdated. */
  private async fillIn() {
    const { mCurrentUserModel: known, state } = HomeUserIndexRequest;
    const { text } = this.amount;
    const account = state === 'known' ? known : await loadUserIndex();
    if (account && this.amount.text === text) this.amount.text = account.user_money ?? '0.00';
  }

  private withdraw = async () => {
    const amount = this.amount.text;
    if (!(Number(amount) > 0)) {
      ZelvoBaseApp.showAndDismiss('error', '请输入提现金额');
      return;
    }
    // The request needs the id of the bank card, so wait until the cards have been loaded.
    const cards = await ZelvoBaseApp.whileLoading(this.cards.latest());
    if (!cards || !this.isOnTop) return;
    const request = new UserAccountWithdrawalRequest({ amount, card_id: cards[0]?.card_id ?? '0' });
    const question = () =>
      showAlert({
        title: '提示',
        message: `确认要将金额${amount}元提现到银行卡中吗？`,
        buttons: [{ text: '取消' }, { text: '确定' }],
      }).closed;
    const options = { toast: 'error', question, results: withdrawals } as const;
    const isDone = await change(new WalletEvent('withdrawal'), request, options);
    const done = '提交成功，请耐心等待审核！';
    if (isDone) tellDone(this, done, { inPassing: `提现${amount}元${done}` });
  };

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="提现" />}
        body={
          <>
            <div class="m-2.5 rounded-[10px] bg-WhiteColor p-[15px]">
              <div class="text-[15px] text-TextBlackColor">提现金额</div>
              <div class="mt-3 flex items-center gap-2 border-b border-hairline text-[28px] font-bold text-TextBlackColor">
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
            <SubmitButton text="确定提现" enabled onTap={this.withdraw} />
          </>
        }
      />
    );
  }
}
