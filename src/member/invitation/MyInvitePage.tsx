import { askFor, withoutToast } from '@/common/ask';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { R } from '@/kit/R';
import { RoundButtonWidget } from '@/kit/RoundButtonWidget';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { AssetImage } from '@/toolkit/AssetImage';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ScrollView } from '@/toolkit/ScrollView';
import { showDialog } from '@/toolkit/showDialog';
import { ViewState, view } from '@/toolkit/view';
import { HaiBaoDialog } from './HaiBaoDialog';
import { InviteUserModel } from './inviteAnswers';
import { Posters } from './Posters';

/** The page where shoppers share their invitation as a link or a poster. */
export const MyInvitePage = view(() => new MyInvitePageState());

class MyInvitePageState extends ViewState {
  private invitation = new Loaded(() =>
    askFor(InviteUserModel, 'invite/user', { token: ZelvoBaseApp.getToken() }, withoutToast),
  );
  private posters = new Posters();

  override initState() {
    this.redrawWith(this.invitation);
    for (const one of [this.invitation, this.posters]) {
      followUser(this, one);
      one.reload();
    }
  }

  /** Returns the value of `thing`. If the value is still loading, waits for it. If loading fails, shows a toast. */
  private async valueForTap<T>(thing: Loaded<T>) {
    const value = thing.value ?? (await ZelvoBaseApp.whileLoading(thing.latest()));
    if (!this.isOnTop) return undefined;
    if (!value) ZelvoBaseApp.showAndDismiss('normal', '请求失败');
    return value;
  }

  private shareLink = oneAtATime(async () => {
    const invitation = await this.valueForTap(this.invitation);
    if (!invitation) return;
    new ZelvoNativePagePlugin().gotoShare({
      webUrl: invitation.invite_url,
      webContent: '邀请您注册澄岚消费通APP',
      webTitle: '澄岚消费通注册邀请',
      webImg: invitation.invite_qrcode_image,
    });
  });

  private sharePoster = oneAtATime(async () => {
    const poster = await this.valueForTap(this.posters);
    if (poster?.list) showDialog(<HaiBaoDialog posters={this.posters} />);
  });

  build() {
    const { invite_code, invite_qrcode_image, invite_template } = this.invitation.value ?? {};
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          <ZelvoAppBar
            backgroundColor="var(--color-ThemeColor)"
            title={<AssetImage src={R.assetsImagesIconZupoLooogsyis} class="h-7" />}
          />
        }
        body={
          <ScrollView class="h-full">
            <div class="relative flex flex-col items-center px-[15px] pb-[calc(var(--spacing-safe-bottom)+20px)]">
              <div class="absolute inset-x-0 top-0 h-[150px] rounded-b-[50%_60px] bg-ThemeColor" />
              <div class="relative mt-14 w-full rounded-[10px] bg-WhiteColor px-5 pt-12 pb-5 text-center shadow-[0_2px_12px_rgb(0_0_0/0.12)]">
                <AssetImage
                  src={R.assetsImagesIconQorbixIconNotAvatarProfile}
                  class="absolute -top-9 left-1/2 size-[72px] transform-[translateX(-50%)] rounded-full border-3 border-WhiteColor"
                />
                <div class="text-[15px] text-TextBlackColor">我的邀请码</div>
                <div class="mt-1 min-h-[1lh] text-[26px] font-bold break-all text-TextRedColor">
                  {invite_code}
                </div>
              </div>
              <ZelvoCacheNetImageView
                url={invite_qrcode_image}
                class="mt-6 size-[210px] rounded-[10px] border-[6px] border-ThemeColor"
              />
              <ZelvoText class="mt-4 min-h-[1lh] text-center" textColorType="title" isBold maxLines={2}>
                {invite_template}
              </ZelvoText>
              <div class="mt-6 flex w-full flex-col gap-3.5">
                <ShareButton text="分享链接" onTap={this.shareLink} />
                <ShareButton text="分享海报" onTap={this.sharePoster} />
              </div>
            </div>
          </ScrollView>
        }
      />
    );
  }
}

const ShareButton = ({ text, onTap }: { text: string; onTap: () => void }) => (
  <RoundButtonWidget class="h-11" color="var(--color-ThemeColor)" radius={22} text={text} onTap={onTap} />
);
