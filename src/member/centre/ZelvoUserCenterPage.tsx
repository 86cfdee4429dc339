import type { ComponentChildren } from 'preact';
import { ZelvoUserAvatarView } from '@/common/AvatarViews';
import { askFor, call } from '@/common/ask';
import { allSent, save } from '@/common/changes/save';
import { dayText } from '@/common/dayText';
import { LoadedView } from '@/common/LoadedView';
import { onOtherUser } from '@/common/onOtherUser';
import { PickHelper } from '@/common/PickHelper';
import { askForPhotoAddress } from '@/common/photos/askForPhotoAddress';
import { PhotoUploads } from '@/common/photos/PhotoUploads';
import { loginClosed } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { OLUserTokenRefreshEvent } from '@/core/events/OLUserTokenRefreshEvent';
import { signOut } from '@/core/login';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoRow } from '@/kit/ZelvoRow';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { askForText } from './askForText';
import { type OLUpdateUserInfoModel, ProfileAnswer } from './OLUpdateUserInfoModel';

/** The page with the shopper's profile and the sign-out button. Each change to the profile is saved immediately. */
export const ZelvoUserCenterPage = view(() => new ZelvoUserCenterPageState());

class ZelvoUserCenterPageState extends ViewState {
  private profile = new Loaded(() => this.loadProfile());
  private avatar = new PhotoUploads(this.lifetime, { unsent: '头像未上传完，没有保存' });

  override initState() {
    this.profile.reload();
    onOtherUser(this, () => {
      this.profile.clear();
      this.avatar.giveUp();
      if (ZelvoBaseApp.getToken()) this.profile.reload();
    });
    // Close this page when the shopper signs out. If their login has expired, the login page opens first, and this page
    // stays open if they sign in again.
    this.listen(OLUserTokenRefreshEvent, async () => {
      await loginClosed();
      if (!ZelvoBaseApp.getToken()) this.route.close();
    });
  }

  private async loadProfile() {
    await allSent();
    return (await askFor(ProfileAnswer, 'user/update/info', { type: 'get' }))?.data;
  }

  /**
   * Shows the new values immediately and saves the profile. Values that the mall refuses stay on the page, so that the
   * shopper can correct them.
   */
  private async change(changes: Partial<OLUpdateUserInfoModel>) {
    const profile = this.profile.value;
    // There is no profile if the shopper was signed out while they were choosing a photo.
    if (!profile) return;
    this.setState(() => Object.assign(profile, changes));
    const request = call('user/update/info', { type: 'up', ...profile.toJson() });
    // Every page that shows the profile reloads after this event.
    const isSaved = await save(new OLUserTokenRefreshEvent(true), request, {
      toast: 'error',
      letsTaps: true,
    });
    if (isSaved) ZelvoBaseApp.showAndDismiss('success', '保存成功');
  }

  private changeAvatar() {
    askForPhotoAddress(this.avatar, (user_picture) => this.change({ user_picture }), {
      camera: S.take_photo_camera,
      gallery: S.my_photo_album,
      cancel: S.cancel,
      sent: '',
      failed: '头像上传失败',
    });
  }

  private changeNickName(nickName?: string) {
    askForText({
      title: '输入昵称',
      hint: '请输入昵称',
      text: nickName,
      onConfirm: (nick_name) => {
        if (nick_name) this.change({ nick_name });
        return true;
      },
    });
  }

  private changeEmail(present?: string) {
    askForText({
      title: '输入邮箱',
      hint: '请输入邮箱',
      text: present,
      keyboard: 'email',
      onConfirm: (email) => {
        const isEmail = /^[^\s@]+@[^\s@]+\.[^\s@.]+$/.test(email);
        if (isEmail) this.change({ email });
        else ZelvoBaseApp.showAndDismiss('normal', '邮箱格式有误');
        return isEmail;
      },
    });
  }

  private changeBirthday(birthday = '') {
    const [year = 0, month = 0, day = 0] = birthday.split('-').map(Number);
    PickHelper.openDateTimePicker({
      min: new Date(1940, 0, 1),
      max: new Date(),
      value: year && month && day ? new Date(year, month - 1, day) : undefined,
      onConfirm: (date) => this.change({ birthday: dayText(date) }),
    });
  }

  build() {
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString="设置" />}
        body={
          <ScrollView class="h-full">
            {/* This box is as tall as the rows, so that the sign-out button doesn't move when the rows appear. */}
            <div class="flex min-h-[448px] flex-col justify-center">
              <LoadedView of={this.profile}>{(profile) => this.rows(profile)}</LoadedView>
            </div>
            <div class="px-[30px] pt-[55px] pb-[calc(var(--spacing-safe-bottom)+15px)]">
              <ZelvoButton
                class="h-[50px] text-white"
                delegate={ZelvoLinearGradientRadiusButtonDelegate({
                  colors: ['var(--color-action)'],
                  radius: 8,
                })}
                onTap={() => signOut()}
              >
                退出登录
              </ZelvoButton>
            </div>
          </ScrollView>
        }
      />
    );
  }

  private rows(profile: OLUpdateUserInfoModel) {
    const { user_picture, user_name, nick_name, birthday, email } = profile;
    return (
      <>
        <Tappable
          class="border-b border-hairline bg-WhiteColor pl-[15px]"
          aria-label="头像"
          onTap={() => this.changeAvatar()}
        >
          <ZelvoRow class="h-20 justify-between" isShowRightArrow>
            <ZelvoUserAvatarView width={50} height={50} isLogin avatarUrl={user_picture} />
          </ZelvoRow>
        </Tappable>
        <Row title="账号">{user_name}</Row>
        <Row title="昵称" onTap={() => this.changeNickName(nick_name)}>
          {nick_name}
        </Row>
        <div class="h-2.5" />
        {this.choiceRow(profile, '性别', 'sex', ['保密', '男', '女'])}
        <Row title="生日" hasArrow onTap={() => this.changeBirthday(birthday)}>
          {birthday}
        </Row>
        {this.choiceRow(profile, '婚姻状况', 'marriage', ['未婚', '已婚'])}
        {this.choiceRow(profile, '学历', 'education', ['小学', '初中', '高中', '大学', '研究生'])}
        <Row title="邮箱" onTap={() => this.changeEmail(email)}>
          {email}
        </Row>
      </>
    );
  }

  /** Renders a row that opens a list of choices. The mall stores the index of the selected choice. */
  private choiceRow(
    profile: OLUpdateUserInfoModel,
    title: string,
    key: 'sex' | 'marriage' | 'education',
    choices: string[],
  ) {
    const chosen = profile[key] ?? 0;
    const choose = () =>
      PickHelper.openModalPicker({
        columns: [choices],
        selected: [choices[chosen] ? chosen : 0],
        onConfirm: ([position]) => this.change({ [key]: position }),
      });
    return (
      <Row title={title} hasArrow onTap={choose}>
        {choices[chosen]}
      </Row>
    );
  }
}

interface RowProps {
  title: string;
  hasArrow?: boolean;
  onTap?: () => void;
  children?: ComponentChildren;
}

const Row = ({ title, hasArrow, onTap, children }: RowProps) => (
  <Tappable class="border-b border-hairline bg-WhiteColor pl-[15px]" onTap={onTap}>
    <ZelvoRow class="min-h-[50px]" isShowRightArrow={hasArrow}>
      <span class="shrink-0 pr-4">{title}</span>
      <div class={`min-w-0 grow truncate text-right text-TextBlackColor ${hasArrow ? '' : 'pr-[15px]'}`}>
        {children}
      </div>
    </ZelvoRow>
  </Tappable>
);
