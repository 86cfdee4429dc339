import { change } from '@/common/changes/change';
import { FormRow, FormRows } from '@/common/FormRow';
import { LockedFields } from '@/common/LockedFields';
import { onOtherUser } from '@/common/onOtherUser';
import { PhotoForm } from '@/common/photos/PhotoForm';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoUserInfoReloadEvent } from '@/core/events/ZelvoUserInfoReloadEvent';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoButton } from '@/kit/ZelvoButton';
import { ZelvoLinearGradientRadiusButtonDelegate } from '@/kit/ZelvoButtonDelegate';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import type { UserInfoModel } from '@/models/UserInfoModel';
import { S } from '@/texts/S';
import { allow } from '@/toolkit/formatters';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { loadUser } from '../wallet/loadUser';
import { IdentityPhoto } from './IdentityPhoto';
import { PhotoRow } from './PhotoRow';
import { VerificationForm } from './VerificationForm';

interface ZelvoVerifiedPagesProps {
  /** The profile of the shopper who is applying for verification. */
  userModel?: UserInfoModel;
}

/**
 * The form for real-name verification, which shoppers need before they can withdraw money. They enter their bank
 * card details and upload photos of their identity card.
 */
export const ZelvoVerifiedPages = view(() => new ZelvoVerifiedPagesState());

class ZelvoVerifiedPagesState extends ViewState<ZelvoVerifiedPagesProps> {
  private realName = new TextController();
  private identityNumber = new TextController();
  private bankName = new TextController();
  private bankCard = new TextController();
  private front = new IdentityPhoto(this.lifetime);
  private back = new IdentityPhoto(this.lifetime);
  private form = new PhotoForm(this.front, this.back);
  private user = new Loaded(loadUser);

  override initState() {
    // If the shopper has applied before, this form replaces the earlier application. So load the profile, which
    // contains the id of the earlier application.
    if (this.props.userModel?.real_name_verifyInfo) this.user.reload();
    // After the form has been sent, the application might have a new id, even if there was no response. So drop the
    // profile, which contains the old id.
    this.listen(ZelvoUserInfoReloadEvent, () => this.user.clear());
    onOtherUser(this, () => this.user.clear());
  }

  private submit = () => this.form.submit(() => this.send());

  private async send() {
    const token = ZelvoBaseApp.getToken();
    const texts = {
      real_name: this.realName.text,
      identity_number: this.identityNumber.text,
      bank_name: this.bankName.text,
      bank_card: this.bankCard.text,
    };
    const [identity_pic_front, identity_pic_back] = [this.front.copy, this.back.copy];
    const fault = faultIn(texts);
    if (fault || !identity_pic_front || !identity_pic_back) {
      ZelvoBaseApp.showAndDismiss('normal', fault ?? '请上传身份证照片');
      return;
    }
    const user = await ZelvoBaseApp.whileLoading(this.user.latest());
    if (!user || token !== ZelvoBaseApp.getToken()) {
      // If loading failed, a toast has already said so, unless the page was closed.
      if (!this.mounted) ZelvoBaseApp.showAndDismiss('normal', '认证信息没有提交');
      return;
    }
    const ids = { user_id: String(user.id), real_id: String(user.real_name_verifyInfo?.real_id ?? 0) };
    const form = new VerificationForm({ token, ...ids, ...texts }, { identity_pic_front, identity_pic_back });
    if (!(await change(new ZelvoUserInfoReloadEvent(), form, { toast: 'error' }))) return;
    ZelvoBaseApp.showAndDismiss('success', '提交成功');
    this.route.close();
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.verified} />}
        body={
          <ScrollView class="h-full">
            <LockedFields while={this.form.busy}>
              <div class="h-2.5" />
              <FormRows>
                <FormRow
                  label={S.actual_name}
                  hint={S.please_actual_name}
                  controller={this.realName}
                  isTextAtEnd
                />
                <FormRow
                  label={S.identification_number}
                  hint=""
                  controller={this.identityNumber}
                  isTextAtEnd
                />
              </FormRows>
              <div class="px-[15px] py-3 text-xs">{S.please_bank_card}</div>
              <FormRows>
                <FormRow
                  label={S.bank_name}
                  hint={S.please_bank_name}
                  controller={this.bankName}
                  isTextAtEnd
                />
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
            </LockedFields>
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
