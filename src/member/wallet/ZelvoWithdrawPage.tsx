import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { change } from '@/common/changes/change';
import { follow } from '@/common/changes/follow';
import { Results } from '@/common/changes/Results';
import { followUser } from '@/common/onOtherUser';
import { checkStillHere } from '@/common/payment/checkStillHere';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { WalletEvent } from '@/core/events/WalletEvent';
import { ZelvoUserInfoReloadEvent } from '@/core/events/ZelvoUserInfoReloadEvent';
import { stayFor } from '@/core/toSend';
import { UserInfoManager } from '@/core/UserInfoManager';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { realText } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { lazyViews } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { AmountForm } from './AmountForm';
import { Balance } from './Balance';
import { loadUser } from './loadUser';
import { balanceOf, faultIn, isUnderReview, isVerified } from './withdrawal';
import { ZelvoWithdrawReviewPage } from './ZelvoWithdrawReviewPage';

class UserAccountRaplyRequest extends ZelvoBaseRequest<Params<'amount' | 'note'>> {
  endpoint = 'user/account/raply';

  getDetail() {
    return ZelvoModelDataParseUtil.parseString(this.getData());
  }
}

const { ZelvoApplicationRecordPage } = lazyViews({
  ZelvoApplicationRecordPage: () => import('./ZelvoApplicationRecordPage'),
});

/** The form that transfers money from the balance to the shopper's bank card. It requires real-name verification. */
export const ZelvoWithdrawPage = view(() => new ZelvoWithdrawPageState());

class ZelvoWithdrawPageState extends ViewState {
  private amount = new TextController();
  private user = new Loaded(loadUser);

  override initState() {
    this.redrawWith(this.user);
    follow(this, ZelvoUserInfoReloadEvent, this.user);
    follow(this, WalletEvent, this.user, ({ kind }) => kind === 'raply');
    followUser(this, this.user);
    // If loading fails while another page covers this page, try again when this page is visible again.
    const again = () => this.user.reload();
    this.own(
      this.user.listen(() => this.user.state === 'failed' && !this.route.isSeen && this.whenSeen(again)),
    );
    this.user.reload();
  }

  private withdraw = async () => {
    const amount = this.amount.text;
    // The checks below need the shopper's balance and verification status.
    const user = await ZelvoBaseApp.whileLoading(stayFor(this.user.latest()));
    // If the shopper has changed the amount in the meantime, they have to tap again.
    if (!checkStillHere(this.route) || !user || this.amount.text !== amount) return;
    const fault = faultIn(user, amount);
    if (fault) {
      ZelvoBaseApp.showAndDismiss('normal', fault);
      return;
    }
    const request = new UserAccountRaplyRequest({ token: ZelvoBaseApp.getToken(), amount, note: '' });
    const taken = await change(new WalletEvent('raply'), request, {
      failure: '请求失败',
      results: new Results('查看申请记录', () => {
        this.disarm();
        pageStack.push(<ZelvoApplicationRecordPage showsWithdrawals />);
      }),
    });
    if (!taken) return;
    ZelvoBaseApp.showAndDismiss('normal', taken.getDetail() || '提交成功');
    this.disarm();
    if (this.isOnTop) pageStack.push(<ZelvoWithdrawReviewPage user={user} amount={amount} />);
  };

  /** Resets the amount, so that the shopper doesn't withdraw it twice by mistake when they come back to the form. */
  private disarm() {
    this.amount.text = '0';
  }

  private fillIn = async () => {
    const { text } = this.amount;
    const user = await ZelvoBaseApp.whileLoading(this.user.latest());
    if (user && this.amount.text === text) this.amount.text = realText(balanceOf(user));
  };

  /**
   * Opens the form for real-name verification or the page with the shopper's application, depending on the verification
   * status. The status in the launch object takes precedence over the status in the mall.
   */
  private openVerification = () => {
    if (!this.user.value) {
      if (this.user.state === 'failed') this.user.reload();
      return;
    }
    const user = UserInfoManager.userInfoModel ?? this.user.value;
    if (!user.id) return;
    if (!user.is_bind_mobile) ZelvoBaseApp.showAndDismiss('normal', '请先绑定手机!');
    else if (user.real_name_verified === 0 || isUnderReview(user))
      pageStack.push(<pages.ZelvoVerifiedPages userModel={user} />);
    else pageStack.push(<pages.ZelvoReviewVerifiedPages userModel={user} />);
  };

  build() {
    const user = this.user.value;
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.withdraw} />}
        body={
          <AmountForm
            wayLabel={S.withdrawal_method}
            way={this.buildWay()}
            onTapWay={isVerified(user) ? undefined : this.openVerification}
            amountLabel={S.withdrawal_amount}
            hint={S.please_withdrawal}
            amount={this.amount}
            account={
              <div class="flex flex-wrap items-center justify-between gap-x-3">
                <span>
                  {S.change_balance}：<Balance user={this.user} />
                </span>
                <Tappable class="-my-2 py-2 text-action" onTap={this.fillIn}>
                  {S.withdraw_all}
                </Tappable>
              </div>
            }
            submit={S.withdraw}
            onSubmit={this.withdraw}
          />
        }
      />
    );
  }

  /**
   * Shows who receives the money. If the shopper isn't verified yet, asks them to apply for verification, or says that
   * their application is under review.
   */
  private buildWay() {
    const { value: user, state } = this.user;
    if (!user) return state === 'failed' && <div class="text-right">{S.no_data}</div>;
    if (!isVerified(user))
      return <div class="text-right">{isUnderReview(user) ? S.bank_processing : S.go_verified}</div>;
    return (
      <>
        <div class="text-TextBlackColor">{user.real_name_verifyInfo?.real_name}</div>
        <div class="mt-1 text-xs text-TextHintColor">{S.time_account48}</div>
      </>
    );
  }
}
