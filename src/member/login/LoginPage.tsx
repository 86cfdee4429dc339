import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ScrollView } from '@/toolkit/ScrollView';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { AccountPasswordRequest } from './AccountPasswordRequest';
import { CodeField, Field, LinkText, MainButton, Panel } from './LoginPanel';
import { type Login, LoginRequest } from './LoginRequest';

type PanelName = 'code' | 'password' | 'register' | 'reset';

/**
 * The page where the shopper signs in, creates an account or resets their password. After the page has closed, check
 * the login token to find out whether they have signed in.
 */
export const LoginPage = view(() => new LoginPageState());

class LoginPageState extends ViewState {
  private panel: PanelName = 'code';
  // All panels share these fields, so that the shopper doesn't have to type anything twice.
  private account = new TextController();
  private password = new TextController();
  private confirm = new TextController();
  private phone = new TextController();
  private code = new TextController();

  override initState() {
    this.redrawWith(this.account, this.password, this.confirm, this.phone, this.code);
  }

  private show(panel: PanelName) {
    this.setState(() => (this.panel = panel));
  }

  private isFilledIn(...fields: TextController[]) {
    const isFilledIn = fields.every(({ text }) => text !== '');
    if (!isFilledIn) ZelvoBaseApp.showAndDismiss('error', '输入信息错误');
    return isFilledIn;
  }

  private isRepeated() {
    const isRepeated = this.confirm.text === this.password.text;
    if (!isRepeated) ZelvoBaseApp.showAndDismiss('normal', '两次输入的密码不同，请确认');
    return isRepeated;
  }

  private async login(login: Login) {
    if (await new LoginRequest().login(login)) this.route.close();
  }

  private loginByCode() {
    if (!this.isFilledIn(this.phone, this.code)) return;
    this.login({ user_name: this.phone.text, type: '1', code: this.code.text });
  }

  private loginByPassword() {
    if (!this.isFilledIn(this.account, this.password)) return;
    this.login({ type: '0', password: this.password.text, user_name: this.account.text });
  }

  private async register() {
    if (!this.isFilledIn(this.code, this.password, this.account, this.phone) || !this.isRepeated()) return;
    const isRegistered = await new LoginRequest().registe({
      code: this.code.text,
      password: this.password.text,
      user_name: this.account.text,
      phone: this.phone.text,
    });
    // The panels share their fields, so the account and the password are already filled in on the password panel.
    if (isRegistered && this.panel === 'register') this.show('password');
  }

  private async reset() {
    if (!this.isFilledIn(this.password, this.code, this.phone) || !this.isRepeated()) return;
    const isReset = await new AccountPasswordRequest().updatePaw({
      type: 'login',
      paw: this.password.text,
      code: this.code.text,
      phoneNum: this.phone.text,
    });
    if (!isReset) return;
    ZelvoBaseApp.showAndDismiss('normal', '密码重置成功');
    if (this.panel !== 'reset') return;
    this.password.text = '';
    this.show('password');
  }

  private startRegistration() {
    this.phone.text = '';
    this.show('register');
  }

  private backToLogin() {
    for (const text of [this.password, this.confirm, this.code]) text.text = '';
    this.show('password');
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="登录" iconType="close" />}
        body={
          // Hidden panels stay mounted, so that the countdowns of their SMS buttons keep running.
          <ScrollView class="h-full">
            {this.codePanel()}
            {this.passwordPanel()}
            {this.registerPanel()}
            {this.resetPanel()}
          </ScrollView>
        }
      />
    );
  }

  private codePanel() {
    const { phone, code } = this;
    return (
      <Panel title="手机号登录" isShown={this.panel === 'code'}>
        <Field hint="请输入手机号" controller={phone} keyboard="phone" />
        <CodeField controller={code} phone={phone.text} />
        <MainButton text="登录" isReady={code.text.length === 6} onTap={() => this.loginByCode()} />
        <div class="flex justify-end">
          <LinkText onTap={() => this.show('password')}>密码登录</LinkText>
        </div>
      </Panel>
    );
  }

  private passwordPanel() {
    const { account, password } = this;
    const isReady = account.text.length >= 2 && password.text.length >= 6;
    const register = (
      <LinkText onTap={() => this.startRegistration()}>
        还没有账号？<span class="text-ThemeColor">立即注册</span>
      </LinkText>
    );
    return (
      <Panel title="密码登录" isShown={this.panel === 'password'} beside={register}>
        <Field hint="请输入账号" controller={account} />
        <Field hint="请输入密码" controller={password} isPassword />
        <MainButton text="登录" isReady={isReady} onTap={() => this.loginByPassword()} />
        <div class="flex justify-between">
          <LinkText onTap={() => this.show('code')}>验证码登录</LinkText>
          <LinkText onTap={() => this.show('reset')}>忘记密码</LinkText>
        </div>
      </Panel>
    );
  }

  private registerPanel() {
    const { account, password, confirm, phone, code } = this;
    const isReady = code.text.length === 6 && confirm.text === password.text && account.text !== '';
    return (
      <Panel title="注册" isShown={this.panel === 'register'}>
        <Field hint="请设置账号" controller={account} />
        <Field hint="请设置密码" controller={password} isPassword />
        <Field hint="请再次输入密码" controller={confirm} isPassword />
        <Field hint="请输入绑定手机号" controller={phone} keyboard="phone" />
        <CodeField controller={code} phone={phone.text} />
        <MainButton text="注册" isReady={isReady} onTap={() => this.register()} />
        <LinkText onTap={() => this.show('code')}>验证码登录</LinkText>
      </Panel>
    );
  }

  private resetPanel() {
    const { password, confirm, phone, code } = this;
    const isReady = confirm.text.length >= 6 && phone.text.length === 11 && code.text.length >= 4;
    return (
      <Panel title="修改密码" isShown={this.panel === 'reset'}>
        <Field hint="请输入绑定手机号" controller={phone} keyboard="phone" />
        <CodeField controller={code} phone={phone.text} />
        <Field hint="请设置新密码" controller={password} isPassword />
        <Field hint="请再次输入新密码" controller={confirm} isPassword />
        <MainButton text="去登陆" isReady={isReady} onTap={() => this.reset()} />
        <LinkText onTap={() => this.backToLogin()}>返回登录</LinkText>
      </Panel>
    );
  }
}
