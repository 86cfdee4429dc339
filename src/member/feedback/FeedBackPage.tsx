import { call } from '@/common/ask';
import { change } from '@/common/changes/change';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ScrollView } from '@/toolkit/ScrollView';
import { Tappable } from '@/toolkit/Tappable';
import { TextController } from '@/toolkit/TextController';
import { ViewState, view } from '@/toolkit/view';
import { FeedbackEvent } from './FeedbackEvent';
import { ZelvoEnterNameView } from './ZelvoEnterNameView';

/** The short feedback form, which only has a field for the message. */
export const FeedBackPage = view(() => new FeedBackPageState());

class FeedBackPageState extends ViewState {
  private content = new TextController();

  private async submit() {
    const content = this.content.text;
    const request = call('feedback/create', { content, img_url: '' });
    const telling = { toast: 'error', failure: '提交失败，请重试' } as const;
    if (!(await change(new FeedbackEvent(), request, telling))) return;
    ZelvoBaseApp.showAndDismiss('success', '提交成功');
    // Keep the page open if the shopper has changed the text in the meantime.
    this.after(1000, () => this.content.text === content && this.route.close());
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        resizeToAvoidBottomInset
        appBar={<ZelvoAppBar titleString="意见反馈" elevation={1} />}
        body={
          <ScrollView class="h-full">
            <ZelvoEnterNameView
              class="px-3.5 pt-[19px] text-base"
              controller={this.content}
              hint="请在此输入您的宝贵意见"
              limit={300}
              lines={8}
            />
            <Tappable
              class="mx-[30px] my-[50px] rounded-lg bg-action text-center text-lg leading-[55px] text-white"
              onTap={() => this.submit()}
            >
              提交
            </Tappable>
          </ScrollView>
        }
      />
    );
  }
}
