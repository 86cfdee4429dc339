import { change } from '@/common/changes/change';
import { withLogin } from '@/common/withLogin';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { pages } from '@/pages';
import { S } from '@/texts/S';
import { AssetImage } from '@/toolkit/AssetImage';
import { FocusNode } from '@/toolkit/FocusNode';
import { FormField } from '@/toolkit/FormField';
import { digitsOnly } from '@/toolkit/formatters';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import type { TextFieldProps } from '@/toolkit/TextField';
import { ViewState, view } from '@/toolkit/view';
import { CardSecret } from './CardSecret';
import { GiftCardBoundEvent } from './cardEvents';
import { GiftCardRequest } from './GiftCardRequest';
import { GiftcardUserBindedModel } from './GiftcardUserBindedModel';

/**
 * The form for adding a gift card to the shopper's account. Afterwards, `GiftCardGoodsListPage` opens and
 * shows the products for this card.
 */
export const GiftCardReceivePage = view(() => new GiftCardReceivePageState());

class GiftCardReceivePageState extends ViewState {
  private secret = new CardSecret();
  private numberFocus = new FocusNode();
  private passwordFocus = new FocusNode();

  private receive = async () => {
    const card = this.secret.read(S.input_correct_gift_card_number, S.input_correct_gift_card_password, 6);
    if (!card) return;
    const { number: card_no, password } = card;
    const request = new GiftCardRequest('giftcard/user/receive', card_no, { card_no, password });
    if (!(await change(new GiftCardBoundEvent(card_no), request, { failure: '请求失败' }))) return;
    await ZelvoBaseApp.pushWait();
    const received =
      request.answer(GiftcardUserBindedModel) ?? new GiftcardUserBindedModel({ gift_sn: card_no });
    this.whenSeen(() => {
      this.secret.forget(card);
      pageStack.replaceAll(<pages.GiftCardGoodsListPage giftCardUserBindedModel={received} />);
    });
  };

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.gift_card} />}
        body={
          <div class="flex h-full flex-col">
            <AssetImage
              src={R.assetsImagesIconQorbixNormalIconPresentcardReceiveBackground}
              fit="fill"
              class="absolute inset-0 size-full"
            />
            <ScrollView class="grow">
              <div class="relative pt-[calc(80vw-30px)] *:mx-auto">
                <AssetImage
                  src={R.assetsImagesIconQorbixNormalIconPresentcardReceiveBox}
                  class="absolute inset-x-0 top-[calc(80vw/3-60px)] w-[80vw]"
                />
                <AssetImage
                  src={R.assetsImagesIconQorbixNormalIconPresentcardReceiveTitle}
                  class="absolute inset-x-0 top-[30px] w-[80vw]"
                />
                {this.buildPanel()}
              </div>
            </ScrollView>
            <Tappable
              class="relative mx-auto mb-[calc(var(--spacing-safe-bottom)+20px)] p-3 text-[17px] text-white underline underline-offset-4"
              onTap={() => pageStack.push(<pages.GiftCardMyPickUpOrderListPage />)}
            >
              {S.gift_card_my_pickup_orders}
            </Tappable>
          </div>
        }
      />
    );
  }

  private buildPanel() {
    const receive = () => withLogin(this.receive);
    const { number, password } = this.secret;
    return (
      <div class="relative flex min-h-[62vw] w-[86vw] flex-col gap-2 rounded-[25px] border-10 border-GoldenGradientStart bg-CellBackGroundColor px-[calc(8vw-10px)] py-2">
        <AssetImage src={R.assetsImagesIconQorbixIconPresentcardReceiveInput} class="mx-auto w-[60vw]" />
        <Field
          controller={number}
          focus={this.numberFocus}
          hint={S.input_gift_card_number}
          keyboard="number"
          formatters={[digitsOnly]}
        />
        <Field
          controller={password}
          focus={this.passwordFocus}
          hint={S.input_gift_card_password}
          isPassword
          onSubmit={receive}
        />
        <Tappable
          class="my-auto flex min-h-10 items-center justify-center rounded-full bg-linear-to-b from-GoldenGradientStart to-GoldenGradientEnd text-xl font-bold text-[#7a3300] shadow-[0_2px_0_var(--color-GoldenShadowOrangeColor)] in-data-[look=night]:text-white"
          onTap={receive}
        >
          {S.receive_right_now}
        </Tappable>
      </div>
    );
  }
}

const Field = ({ focus, ...field }: TextFieldProps & { focus: FocusNode }) => (
  <FormField
    class="h-10 shrink-0 rounded-full bg-CommonBGColor px-3 text-[15px] text-TextBlackColor placeholder:text-[13px]"
    action="done"
    {...field}
  />
);
