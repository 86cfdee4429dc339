import { type Params, ZelvoBaseRequest } from '@/api/ZelvoBaseRequest';
import { ZelvoListRequest } from '@/api/ZelvoListRequest';
import { askBy } from '@/common/ask';
import { change } from '@/common/changes/change';
import { followUser } from '@/common/onOtherUser';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { R } from '@/kit/R';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { S } from '@/texts/S';
import { FormField } from '@/toolkit/FormField';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { showAlert } from '@/toolkit/showAlert';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { FeedbackEvent } from './FeedbackEvent';
import { FeedbackTypeModel } from './FeedbackTypeModel';
import { ZelvoEnterNameView } from './ZelvoEnterNameView';

class FeedbackTypeRequest extends ZelvoListRequest<FeedbackTypeModel, Params<never>> {
  endpoint = 'feedback/type';
  protected model = FeedbackTypeModel;
}

class FeedbackCreateRequest extends ZelvoBaseRequest<Params<'object_type' | 'content' | 'contact'>> {
  endpoint = 'feedback/create';
}

/** The long feedback form, with a topic and contact details. */
export const ZelvoFeedbackPage = view(() => new ZelvoFeedbackPageState());

class ZelvoFeedbackPageState extends ViewState {
  private types = new Loaded(() => {
    const request = new FeedbackTypeRequest({ token: ZelvoBaseApp.getToken() });
    return askBy(request, () => request.getList(), { failure: '请求失败' });
  });
  /** The code of the feedback type that the shopper has chosen. */
  private chosen?: string;
  private content = new TextController();
  private contact = new TextController();

  override initState() {
    this.redrawWith(this.types);
    followUser(this, this.types);
    this.types.reload();
  }

  private get type() {
    return this.chosen ?? this.types.value?.[0]?.type_code;
  }

  private choose(code: string) {
    if (code) this.setState(() => (this.chosen = code));
  }

  private submit = async () => {
    const content = this.content.text;
    const contact = this.contact.text;
    if (!content || !contact) {
      ZelvoBaseApp.showAndDismiss('normal', content ? S.feedback_no_contact : S.feedback_no_suggest);
      return;
    }
    const request = new FeedbackCreateRequest({
      token: ZelvoBaseApp.getToken(),
      object_type: this.type,
      content,
      contact,
    });
    const isTaken = await change(new FeedbackEvent(), request, { failure: '请求失败' });
    if (!isTaken || !this.isOnTop) return;
    await showAlert({
      title: S.feedback_submitted_successfully,
      message: S.feedback_suggest_success,
      buttons: [{ text: S.feedback_confirm }],
    }).closed;
    // Keep the page open if the shopper has changed the text in the meantime.
    if (this.content.text === content) this.route.close();
  };

  build() {
    return (
      <ZelvoScaffold
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString={S.main_suggest} />}
        body={
          <ScrollView class="h-full">
            <img
              class="h-[130px] w-full object-fill"
              src={R.assetsImagesIconQorbixNormalIconQorbixFeedback}
              alt=""
            />
            <div class="relative mx-2.5 -mt-5 rounded-lg bg-WhiteColor px-2.5 pb-2.5">
              <div class="text-[15px] leading-10 text-TextBlackColor">{S.feedback_type}</div>
              <div
                class="mb-2.5 grid grid-cols-[repeat(auto-fill,minmax(5.2em,1fr))] gap-y-[5px] text-xs"
                role="radiogroup"
                aria-label={S.feedback_type}
              >
                {this.types.value?.map(({ type_name, type_code }) => (
                  <TypeChip
                    key={type_code}
                    name={type_name}
                    isChosen={type_code === this.type}
                    onTap={() => this.choose(type_code)}
                  />
                ))}
              </div>
              {this.types.state === 'failed' && (
                <Tappable class="mb-2.5 text-sm" onTap={() => this.types.reload()}>
                  {S.no_data}
                </Tappable>
              )}
              <ZelvoEnterNameView
                class="rounded-[5px] border border-CommonBGColor p-[15px] text-sm"
                controller={this.content}
                hint={S.feedback_hint_suggest}
                limit={200}
              />
            </div>
            <label class="m-2.5 flex items-center gap-1 rounded-lg bg-WhiteColor px-2.5 text-[15px] text-TextBlackColor">
              <span class="shrink-0">{S.feedback_phone_number}</span>
              <FormField
                class="h-[55px] text-sm text-ellipsis"
                controller={this.contact}
                hint={S.feedback_hint_phone_number}
              />
            </label>
          </ScrollView>
        }
        bottomBar={
          <div class="border-t border-hairline bg-WhiteColor">
            <div class="px-[30px] py-2">
              <Tappable
                class="rounded-full bg-RedButtonColor text-center text-base leading-11 text-TextWhiteColor"
                onTap={this.submit}
              >
                {S.feedback_submit}
              </Tappable>
            </div>
          </div>
        }
      />
    );
  }
}

const TypeChip = ({ name, isChosen, onTap }: { name: string; isChosen: boolean; onTap: () => void }) => (
  <Tappable
    class={`mx-0.5 flex min-h-8 items-center justify-center rounded-2xl px-0.5 text-center ${isChosen ? 'bg-RedButtonColor text-TextWhiteColor' : 'bg-CommonBGColor text-TextBlackColor'}`}
    role="radio"
    aria-checked={isChosen}
    onTap={onTap}
  >
    {name}
  </Tappable>
);
