import { textAsset } from '@/core/textAsset';
import { ZelvoNativePagePlugin } from '@/core/ZelvoNativePagePlugin';
import { ZelvoPrint } from '@/core/ZelvoPrint';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { isObject } from '@/models/json';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';
import { HtmlView } from '@/toolkit/HtmlView';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import { ZelvoBaseApp } from './ZelvoBaseApp';

/**
 * The privacy policy. The app opens this page to ask for the shopper's consent. If the shopper opens it from the
 * "About" page, it has no consent buttons.
 */
export const ZelvoPrivacyRightsPage = view(() => new PrivacyRightsPageState());

class PrivacyRightsPageState extends ViewState<{ isOnlyView: boolean }> {
  private policy = '';

  override initState() {
    this.getPrivacy().catch(() => {});
  }

  private async getPrivacy() {
    const text = await textAsset('privacy_protocol.html');
    ZelvoPrint.log('加载本地隐私协议文本');
    this.setState(() => (this.policy = text));
  }

  private get hidesButtons() {
    const { params } = ZelvoBaseApp.getBaseMap();
    return isObject(params) && ZelvoModelDataParseUtil.parseBool(params.isNotShowBottomButton);
  }

  build() {
    const { isOnlyView } = this.props;
    const hasBar = isOnlyView || this.hidesButtons;
    const name = ZelvoModelDataParseUtil.parseString(ZelvoBaseApp.getBaseMap().app_name);
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          this.hidesButtons ? (
            <ZelvoAppBar iconType="back" titleString={S.privacy_protection_guidelines} />
          ) : undefined
        }
        body={
          <div class={`flex h-full flex-col pb-safe-bottom ${hasBar ? '' : 'pt-safe-top'}`}>
            {isOnlyView && <ZelvoAppBar iconType="back" titleString="隐私协议" />}
            <img
              class="mx-auto mt-[50px] size-[150px] shrink-0"
              src="assets/images/icon/qorbix/icon_qorbix_privacy_rights.png"
              alt=""
            />
            <ZelvoText class="px-4 text-center" textColorType="title" isBold fontSize={18}>
              {name + S.privacy_policy}
            </ZelvoText>
            <div class="mr-1.5 ml-2.5 min-h-0 grow overflow-y-auto p-2 font-serif text-TextBlackColor">
              <HtmlView isOwn class="[--link-color:#448aff]" html={this.policy} />
            </div>
            {!this.hidesButtons && <div class="h-[0.5px] shrink-0 bg-LineColor" />}
            {!this.hidesButtons && !isOnlyView && this.buttons()}
          </div>
        }
      />
    );
  }

  private buttons() {
    const host = new ZelvoNativePagePlugin();
    const button = 'grow basis-0 rounded-full py-2 text-center text-sm';
    return (
      <div class="flex shrink-0 gap-[70px] px-[60px] py-2">
        <Tappable
          class={`${button} border-[0.5px] border-TextHintColor text-TextHintColor`}
          onTap={() => host.notifyExit()}
        >
          {S.disagree}
        </Tappable>
        <Tappable class={`${button} bg-[#448aff] text-white`} onTap={() => host.notifyAgreePrivacy()}>
          {S.agree}
        </Tappable>
      </div>
    );
  }
}
