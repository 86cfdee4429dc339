import { follow } from '@/common/changes/follow';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { AppReturnEvent } from '@/core/appReturn';
import { UserInfoManager } from '@/core/UserInfoManager';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoThemeAssets } from '@/kit/ZelvoThemeAssets';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { IconRow, IconRows } from './IconRow';
import { loadUser } from './loadUser';

/**
 * The page with the shopper's balance, points and coupons. The values from the launch object are shown first. They are
 * reloaded when the shopper comes back from the balance page or from one of the app's own pages.
 */
export const ZelvoMypursePage = view(() => new MypursePageState());

class MypursePageState extends ViewState {
  private user = new Loaded(loadUser);

  override initState() {
    this.redrawWith(this.user);
    follow(this, AppReturnEvent, this.user, () => !!ZelvoBaseApp.getToken());
    followUser(this, this.user);
    // If the shopper has just signed in on the app's login page, the module has a token but no profile yet.
    if (ZelvoBaseApp.getToken() && !UserInfoManager.userInfoModel) this.user.reload();
  }

  /** Opens the balance page. It loads the latest balance, so this page reloads afterwards to show the same amount. */
  private async openBalance() {
    await pageStack.push(<pages.ZelvoAccountBalancePage />).closed;
    if (this.mounted && ZelvoBaseApp.getToken()) this.user.reload();
  }

  build() {
    const {
      formated_user_money = '0.00',
      user_bonus_count = 0,
      user_points = 0,
      user_coupon_count = 0,
    } = this.user.value ?? UserInfoManager.userInfoModel ?? {};
    const app = new ZelvoNativePagePlugin();
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.purse_mypurse} />}
        body={
          <ScrollView class="h-full">
            <div class="relative flex min-h-[180px] flex-col items-center justify-center bg-ThemeColor text-white">
              <AssetImage
                src={ZelvoThemeAssets.usePictures('icon_qorbix_my_purse')}
                fit="cover"
                class="absolute inset-0 size-full"
              />
              <div class="relative text-[13px]">钱包余额（元）</div>
              <Tappable
                class="relative flex max-w-full items-center gap-1.5 px-5 py-1"
                aria-label={`${S.account_balance} ${formated_user_money}`}
                onTap={() => this.openBalance()}
              >
                <b class="min-w-0 text-[30px] leading-tight break-all in-[#first-frame]:invisible">
                  {formated_user_money}
                </b>
                <AssetImage
                  src={ZelvoThemeAssets.usePictures('icon_header_right_arrow')}
                  color="currentColor"
                  class="size-[15px]"
                />
              </Tappable>
            </div>
            <IconRows>
              <IconRow
                icon="icon_qorbix_red_envelope"
                title="红包"
                figure={`${user_bonus_count}个红包可用`}
                onTap={() => app.gotoNativeMyWalletPage({ type: 'bonus' })}
              />
              <IconRow
                icon="icon_qorbix_offline_red"
                title="线下红包"
                figure="线下红包 领红包"
                onTap={() => app.gotoNativeOfflineRedPage()}
              />
            </IconRows>
            <IconRows>
              <IconRow
                icon="icon_qorbix_integral"
                title="积分"
                figure={String(user_points)}
                onTap={() => app.gotoNativeMyIntegralPage()}
              />
              <IconRow
                icon="icon_qorbix_earn_points"
                title="赚积分"
                figure="多方式 赚积分"
                onTap={() => app.gotoNativeEarnPointsPage()}
              />
            </IconRows>
            <IconRows>
              <IconRow
                icon="icon_qorbix_coupon"
                title="优惠券"
                figure={`${user_coupon_count}可用优惠券`}
                onTap={() => app.gotoNativeMyWalletPage({ type: 'coupon' })}
              />
            </IconRows>
          </ScrollView>
        }
      />
    );
  }
}
