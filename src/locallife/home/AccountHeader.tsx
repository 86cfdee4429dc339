import { ZelvoUserAvatarView } from '@/common/AvatarViews';
import { fetched } from '@/common/fetched';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { ZelvoMainDataEvent } from '@/core/events/ZelvoMainDataEvent';
import { R } from '@/kit/R';
import { pages } from '@/pages';
import { AssetImage } from '@/toolkit/AssetImage';
import { pageStack } from '@/toolkit/pageStack';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { followAccount } from '../common/loadUserIndex';
import type { AccountPlace } from './homeTaps';
import { loadHomeAccount } from './loadHomeAccount';

/** The header's labels, indexed by `group_type`: 0 member, 1 public servant, 2 merchant. */
const groups = [
  { badge: '会员', left: '我的消费金', right: '合计消费' },
  { badge: '公职人员', left: '我的消费金', right: '合计消费' },
  { badge: '商户', left: '我的账户余额', right: '待入账金额' },
];
const otherGroup = { badge: '会员', left: '我的消费金', right: '待入账金额' };

/** The top of the home page, with the signed-in user and the amounts in their account. */
export const AccountHeader = view(() => new AccountHeaderState());

class AccountHeaderState extends ViewState {
  /** The login token of the account that is loading, or that was loaded less than a second ago. */
  private asked?: string;

  private get account() {
    return HomeUserIndexRequest.mCurrentUserModel;
  }

  override initState() {
    followAccount(this);
    this.listen(ZelvoMainDataEvent, ({ eventType }) => {
      if (eventType === 'EVENT_REFRESH_USER_ACCOUNT_PRICE') loadHomeAccount();
    });
    this.listen(OLUserTokenRefreshEvent, () => this.followLogin());
    this.followLogin();
  }

  /**
   * Loads the account after the login has changed. Does nothing if that account is already loading, because
   * `OLUserTokenRefreshEvent` also fires during startup.
   */
  private async followLogin() {
    this.setState();
    const token = ZelvoBaseApp.getToken();
    if (token === this.asked) return;
    this.asked = token;
    await loadHomeAccount();
    this.after(1000, () => {
      if (this.asked === token) this.asked = undefined;
    });
  }

  private openUser() {
    withLogin(() => pageStack.push(<pages.ZelvoUserCenterPage />));
  }

  private open(place: AccountPlace) {
    withLogin(async () => (await fetched(import('./homeTaps')))?.openFromAccount(place), 'slide');
  }

  build() {
    const { account } = this;
    const { left, right } = groups[account?.group_type ?? 0] ?? otherGroup;
    return (
      <div class="relative px-[15px] pb-2.5">
        <div class="absolute inset-x-0 top-0 h-32 rounded-b-[20px] bg-action" />
        <div class="relative flex items-center gap-3 py-3">
          <Tappable aria-label="个人中心" onTap={() => this.openUser()}>
            <ZelvoUserAvatarView isLogin avatarUrl={account?.user_picture} width={50} height={50} />
          </Tappable>
          {this.name()}
          <Tappable
            class="-mr-2 p-2"
            aria-label={account?.isMerchant ? '收款码' : '扫一扫'}
            onTap={() => this.open('scanner')}
          >
            <AssetImage
              src={account?.isMerchant ? R.assetsImagesOrluneQrCode : R.assetsImagesOrluneSaoyisaoBlue}
              color="white"
              class="size-6"
            />
          </Tappable>
        </div>
        <Tappable
          class="relative rounded-[10px] bg-WhiteColor p-[15px] shadow-[0_2px_8px_rgb(0_0_0/0.06)]"
          onTap={() => this.open('wallet')}
        >
          <div class="flex items-center justify-between text-[15px] font-medium text-TextBlackColor">
            我的账户
            <AssetImage src={R.assetsImagesIconQorbixIconHeaderRightArrow} class="size-4" />
          </div>
          <div class="mt-3 flex items-center">
            <Figure icon={R.assetsImagesOrluneMoneyPackage} label={left} sum="user_money" />
            <div class="h-8 w-px shrink-0 bg-LineColor" />
            <Tappable class="-my-3 flex min-w-0 flex-1 py-3" onTap={() => this.open('rightFigure')}>
              <Figure icon={R.assetsImagesOrluneXiaofei} label={right} sum="consumption" />
            </Tappable>
          </div>
        </Tappable>
      </div>
    );
  }

  /**
   * Returns the user's name and group. They are invisible while the account is loading, and also on the prerendered
   * page, which is the same for every user.
   */
  private name() {
    const { account } = this;
    const isGuest = !ZelvoBaseApp.getToken();
    const badge = isGuest ? '尚未登录' : (groups[account?.group_type ?? 0] ?? otherGroup).badge;
    return (
      <div
        class={`min-w-0 grow text-white in-[#first-frame]:invisible ${isGuest || account ? '' : 'invisible'}`}
      >
        <div class="min-h-[1lh] truncate text-[17px] font-medium">
          {isGuest ? '未登录' : account?.nick_name}
        </div>
        <div class="mt-1 inline-block rounded-full bg-white/25 px-2 text-[11px]">{badge}</div>
      </div>
    );
  }
}

interface FigureProps {
  icon: string;
  label: string;
  sum: 'user_money' | 'consumption';
}

function Figure({ icon, label, sum }: FigureProps) {
  return (
    <div class="flex min-w-0 flex-1 flex-wrap items-center justify-center gap-x-2.5">
      <AssetImage src={icon} class="size-8" />
      <div class="min-w-0">
        <div class="text-xs text-TextHintColor">{label}</div>
        <div class="text-lg leading-tight font-bold break-all text-TextBlackColor">
          {HomeUserIndexRequest.amountText(sum)}
        </div>
      </div>
    </div>
  );
}
