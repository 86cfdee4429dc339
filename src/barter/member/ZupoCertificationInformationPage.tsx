import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { FormRow, FormRows } from '@/common/FormRow';
import { LockedFields } from '@/common/LockedFields';
import { PhotoForm } from '@/common/photos/PhotoForm';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoUserInfoReloadEvent } from '@/core/events/ZelvoUserInfoReloadEvent';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { allow, digitsOnly, maxLength } from '@/toolkit/formatters';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { RoundColorBtnWidget } from '../common/RoundColorBtnWidget';
import { CardPhoto } from './CardPhoto';
import { CardPhotoView } from './CardPhotoView';
import { PhoneCodeButton } from './PhoneCodeButton';
import { SubmitCertificationResult } from './SubmitCertificationResult';

/** The form for real-name verification in the barter edition. Shoppers submit their identity card and phone number. */
export const ZupoCertificationInformationPage = view(() => new CertificationInformationState());

class CertificationInformationState extends ViewState {
  private userName = new TextController();
  private cardNumber = new TextController();
  private phone = new TextController();
  private code = new TextController();
  private portrait = new CardPhoto(this.lifetime);
  private emblem = new CardPhoto(this.lifetime);
  private form = new PhotoForm(this.portrait, this.emblem);

  override initState() {
    this.redrawWith(this.phone);
  }

  /** The login token and the contents of the text fields, as request parameters. */
  get entered() {
    return {
      token: ZelvoBaseApp.getToken(),
      real_name: this.userName.text,
      mobile_phone: this.phone.text,
      code: this.code.text,
      self_num: this.cardNumber.text.toUpperCase(),
    };
  }

  private submit = () => {
    const fault = faultIn(this.entered);
    if (fault) ZelvoBaseApp.showAndDismiss('error', fault);
    else this.form.submit(() => this.send());
  };

  private async send() {
    const { portrait, emblem } = this;
    if (!portrait.address || !emblem.address)
      return ZelvoBaseApp.showAndDismiss('error', `请上传身份证${portrait.address ? '国徽面' : '人像面'}`);
    const photos = { front_of_id_card: portrait.address, reverse_of_id_card: emblem.address };
    const request = call('user/authentication', { ...this.entered, ...photos });
    if (await change(new ZelvoUserInfoReloadEvent(), request, { failure: '请求失败' }))
      this.whenSeen(() => pageStack.replace(this.route, <SubmitCertificationResult />));
  }

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="认证信息" />}
        body={
          <ScrollView class="h-full">
            <LockedFields while={this.form.busy} class="flex flex-col gap-2.5 py-2.5">
              <FormRows>
                <FormRow isRequired label="姓名" hint="请输入您的姓名" controller={this.userName} />
                <FormRow
                  isRequired
                  label="身份证号码"
                  hint="请输入您的身份证号码"
                  controller={this.cardNumber}
                  formatters={[allow(/[\dXx]/), maxLength(18)]}
                />
              </FormRows>
              <FormRows>
                <FormRow
                  isRequired
                  label="手机号码"
                  hint="请输入您的手机号码"
                  controller={this.phone}
                  keyboard="phone"
                  formatters={[digitsOnly, maxLength(11)]}
                />
                <FormRow isRequired label="短信验证码" hint="请输入验证码" controller={this.code}>
                  <PhoneCodeButton phone={this.phone.text} />
                </FormRow>
              </FormRows>
              <div class="flex gap-2.5 bg-WhiteColor px-2.5 py-[15px]">
                <CardPhotoView
                  photo={this.emblem}
                  caption="请上传身份证国徽面"
                  example={R.assetsImagesIconZupoShangcBg}
                />
                <CardPhotoView
                  photo={this.portrait}
                  caption="请上传身份证人像面"
                  example={R.assetsImagesIconZupoShangc}
                />
              </div>
            </LockedFields>
          </ScrollView>
        }
        bottomBar={<RoundColorBtnWidget text="提交" onTap={this.submit} />}
      />
    );
  }
}

type Entered = CertificationInformationState['entered'];

/** Returns an error message for the first value that is missing or invalid. */
function faultIn({ token, real_name, mobile_phone, code, self_num }: Entered) {
  if (!token) return '账号未登录';
  if (real_name.length < 2) return '请输入您的姓名';
  if (mobile_phone.length !== 11) return '请输入正确手机号';
  if (!code) return '请输入短信验证码';
  // The last character of an identity card number can be an X.
  if (!/^\d{17}[\dX]$/.test(self_num)) return '请输入正确身份证号';
  return undefined;
}
