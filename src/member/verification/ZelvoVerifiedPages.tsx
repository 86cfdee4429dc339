import { postForm } from '@/api/postForm';
import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { FormRow, FormRows } from '@/common/FormRow';
import { ZelvoUserInfoReloadEvent } from '@/core/events/ZelvoUserInfoReloadEvent';
import { ZelvoEventBus } from '@/core/ZelvoEventBus';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { S } from '@/texts/S';
import { allow } from '@/toolkit/formatters';
import { Loaded } from '@/toolkit/Loaded';
import { oneAtATime } from '@/toolkit/oneAtATime';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { loadUser } from '../wallet/loadUser';
import { IdentityPhoto } from './IdentityPhoto';
import { PhotoRow } from './PhotoRow';
import { VerifiedPageModel } from './VerifiedPageModel';

interface ZelvoVerifiedPagesProps {
  /** Who hands in the form. */
  userModel?: UserInfoModel;
}

/** The shopper proves who he is, to have money paid out: by an identity card and a bank card. */
export const ZelvoVerifiedPages = view(() => new ZelvoVerifiedPagesState());

class ZelvoVerifiedPagesState extends ViewState<ZelvoVerifiedPagesProps> {
  private realName = new TextController();
  private identityNumber = new TextController();
  private bankName = new TextController();
  private bankCard = new TextController();
  private front = new IdentityPhoto(this.lifetime);
  private back = new IdentityPhoto(this.lifetime);
  private user = new Loaded(loadUser);

  override initState() {
    // An earlier form is replaced, by the number that it has now.
    if (this.props.userModel?.real_name_verifyInfo) this.user.reload();
  }

  private submit = oneAtATime(async () => {
    const texts = {
      real_name: this.realName.text,
      identity_number: this.identityNumber.text,
      bank_name: this.bankName.text,
      bank_card: this.bankCard.text,
    };
    await Promise.all([this.front.areSent(), this.back.areSent()]);
    if (!this.mounted) return;
    const [front, back] = [this.front.copy, this.back.copy];
    const fault = faultIn(texts) ?? (front && back ? undefined : '请上传身份证照片');
    if (fault) ZelvoBaseApp.showAndDismiss('normal', fault);
    else await ZelvoBaseApp.whileLoading(this.send(texts, front!, back!));
  });

  private async send(texts: Texts, front: File, back: File) {
    if (!this.user.value) await this.user.reload();
    const user = this.user.value;
    if (!user) return;
    const ids = { user_id: String(user.id), real_id: String(user.real_name_verifyInfo?.real_id ?? 0) };
    const status = await post({ token: ZelvoBaseApp.getToken(), ...ids, ...texts }, front, back);
    // The form may have arrived all the same, and have a number by now.
    if (!status) this.user.clear();
    if (status?.succeed !== 1) {
      ZelvoBaseApp.showAndDismiss('error', status ? (status.err_desc ?? '请求超时') : '请求失败');
      return;
    }
    ZelvoBaseApp.showAndDismiss('success', '提交成功');
    ZelvoEventBus.eventBus.fire(new ZelvoUserInfoReloadEvent());
    this.route.close();
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.verified} />}
        body={
          <ScrollView class="h-full">
            <div class="h-2.5" />
            <FormRows>
              <FormRow
                label={S.actual_name}
                hint={S.please_actual_name}
                controller={this.realName}
                isTextAtEnd
              />
              <FormRow label={S.identification_number} hint="" controller={this.identityNumber} isTextAtEnd />
            </FormRows>
            <div class="px-[15px] py-3 text-xs">{S.please_bank_card}</div>
            <FormRows>
              <FormRow label={S.bank_name} hint={S.please_bank_name} controller={this.bankName} isTextAtEnd />
              <FormRow
                label={S.bank_card_number}
                hint=""
                controller={this.bankCard}
                keyboard="number"
                formatters={[allow(/[0-9.]/)]}
                isTextAtEnd
              />
            </FormRows>
            <div class="h-2.5" />
            <FormRows>
              <PhotoRow label={S.id_card_front} photo={this.front} />
              <PhotoRow label={S.reverse_identity_card} photo={this.back} />
            </FormRows>
            <div class="px-5 pt-8 pb-[60px]">
              <ZelvoButton
                class="h-[50px] text-base text-TextWhiteColor"
                delegate={ZelvoLinearGradientRadiusButtonDelegate({
                  colors: ['var(--color-TeambuyColorGradientStart)', 'var(--color-TeambuyColorGradientEnd)'],
                })}
                onTap={this.submit}
              >
                {S.feedback_submit}
              </ZelvoButton>
            </div>
          </ScrollView>
        }
      />
    );
  }
}

type Texts = Record<'real_name' | 'identity_number' | 'bank_name' | 'bank_card', string>;

function faultIn({ real_name, identity_number, bank_name, bank_card }: Texts) {
  if (!real_name) return S.please_your_name;
  if (!identity_number) return S.please_id_number;
  if (!bank_name) return S.please_enter_bank_name;
  if (!bank_card) return S.please_bank_card_number;
  return undefined;
}

/** What the mall says to the form; nothing when it can't be reached or understood. */
async function post(texts: Record<string, string>, front: File, back: File) {
  const parts: Record<string, string | File> = { ...texts };
  for (const [name, photo] of Object.entries({ identity_pic_front: front, identity_pic_back: back })) {
    const fileName = `${name}.${photo.name.split('.').pop()}`;
    parts[name] = new File([photo], fileName, { type: 'application/octet-stream' });
  }
  try {
    return VerifiedPageModel.fromJson(await postForm('user/account/realname/verify', parts)).status;
  } catch {
    return undefined;
  }
}
