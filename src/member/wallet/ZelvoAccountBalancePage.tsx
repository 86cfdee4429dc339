import { followUser } from '@/common/onOtherUser';
import { waitingLook } from '@/common/SubmitButton';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { lazyViews } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { Balance } from './Balance';
import { IconRow, IconRows } from './IconRow';
import { loadUser } from './loadUser';

const { ZelvoUserAccountTradeRecordPage, ZelvoApplicationRecordPage } = lazyViews({
  ZelvoUserAccountTradeRecordPage: () => import('./ZelvoUserAccountTradeRecordPage'),
  ZelvoApplicationRecordPage: () => import('./ZelvoApplicationRecordPage'),
});

/**
 * The page with the account balance. The shopper can top up the balance and see past transactions. The button for
 * withdrawals doesn't open the `ZelvoWithdrawPage` yet. For now, only the native app opens that page.
 */
export const ZelvoAccountBalancePage = view(() => new ZelvoAccountBalancePageState());

class ZelvoAccountBalancePageState extends ViewState {
  private user = new Loaded(loadUser);
  private isShown = true;

  override initState() {
    this.redrawWith(this.user);
    followUser(this, this.user);
    this.user.reload();
  }

  private async recharge() {
    await pageStack.push(<pages.ZelvoRechargePage />).closed;
    if (this.mounted) this.user.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.account_balance} backgroundColor="var(--color-ThemeColor)" />}
        body={
          <ScrollView class="h-full">
            <div class="m-2.5 rounded-lg bg-WhiteColor px-5 py-8">{this.balance()}</div>
            <IconRows>
              <IconRow
                icon="icon_qorbix_account_details"
                title={S.account_details}
                onTap={() => pageStack.push(<ZelvoUserAccountTradeRecordPage />)}
              />
              <IconRow
                icon="icon_qorbix_application_record"
                title={S.application_record}
                onTap={() => pageStack.push(<ZelvoApplicationRecordPage />)}
              />
            </IconRows>
          </ScrollView>
        }
      />
    );
  }

  private balance() {
    const { isShown } = this;
    return (
      <>
        <Tappable
          class="flex items-center gap-2.5 py-2"
          role="switch"
          aria-checked={isShown}
          onTap={() => this.setState(() => (this.isShown = !isShown))}
        >
          {S.total_amount}
          <AssetImage
            src={ZelvoThemeAssets.usePictures(isShown ? 'icon_qorbix_open' : 'icon_qorbix_shut_down')}
            color="var(--color-TextHintColor)"
            class="size-5"
          />
        </Tappable>
        <div class="mt-2.5 min-h-[1lh] text-[30px] leading-tight font-bold break-all text-TextBlackColor">
          {isShown ? <Balance user={this.user} /> : '*****'}
        </div>
        <div class="mt-10 flex gap-5 text-center text-base leading-10">
          <Tappable
            class="flex-1 rounded-full bg-RedButtonColor text-TextWhiteColor"
            onTap={() => this.recharge()}
          >
            {S.recharge}
          </Tappable>
          <Tappable
            class={`flex-1 rounded-full ${waitingLook}`}
            onTap={() => ZelvoBaseApp.showAndDismiss('normal', '暂未开放')}
          >
            {S.withdraw}
          </Tappable>
        </div>
      </>
    );
  }
}
