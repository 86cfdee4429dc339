import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { change } from '@/common/changes/change';
import { Results } from '@/common/changes/Results';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoGradientButton } from '@/kit/ZelvoGradientButton';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { isObject } from '@/models/json';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { pageStack } from '@/toolkit/pageStack';
import { showDialog } from '@/toolkit/showDialog';
import { ViewState, view } from '@/toolkit/view';
import { CardSecret, CardSecretFields } from './CardSecret';
import { ValueCardBoundEvent } from './cardEvents';
import { ValueCardModel } from './ValueCardModel';
import { ZelvoMyValueCardNewBindingSucceedDailog } from './ZelvoMyValueCardNewBindingSucceedDailog';

class UserValuecardBindRequest extends ZelvoBaseRequest<Params<'value_card_sn' | 'value_card_password'>> {
  endpoint = 'user/valuecard/bind';

  getValueCard() {
    const data = this.getData();
    return new ValueCardModel(isObject(data) ? data : {});
  }
}

/**
 * The form that adds prepaid cards to the shopper's account. The page closes with true if at least one card was added.
 */
export const ZelvoMyValueCardBinddingNewPage = view(() => new BinddingNewPageState());

class BinddingNewPageState extends ViewState {
  private secret = new CardSecret();
  private isBound = false;

  override initState() {
    this.route.backGuard = () => {
      this.leave();
      return true;
    };
  }

  private leave = () => this.route.close(this.isBound);

  private bind = async () => {
    const card = this.secret.read(S.enter_value_card_no_first, S.enter_value_card_password_first);
    if (!card) return;
    const request = new UserValuecardBindRequest({
      token: ZelvoBaseApp.getToken(),
      value_card_sn: card.number,
      value_card_password: card.password,
    });
    const done = await change(new ValueCardBoundEvent(card.number), request, {
      failure: '请求失败',
      isHarmless: true,
      // The list of cards is already open under this form, unless the app has opened the form directly.
      results: new Results('查看储值卡', (form) =>
        pageStack.canPop ? form.close() : pageStack.replace(form, <pages.ZelvoMyValueCardListPage />),
      ),
    });
    if (!done) return;
    this.isBound = true;
    this.secret.forget(card);
    if (this.isOnTop)
      showDialog(<ZelvoMyValueCardNewBindingSucceedDailog valueCardModel={done.getValueCard()} />);
  };

  build() {
    const bind = () => withLogin(this.bind);
    return (
      <ZelvoScaffold
        appBar={<ZelvoAppBar titleString={S.bind_value_card} onLeadingTap={this.leave} />}
        body={
          <div class="p-2.5">
            <CardSecretFields
              secret={this.secret}
              prompt={S.enter_value_card_no_and_password_to_bind}
              numberHint={S.enter_value_card_no}
              onSubmit={bind}
            />
            <ZelvoGradientButton text={S.bind} class="mt-2 min-h-11" onTap={bind} />
          </div>
        }
      />
    );
  }
}
