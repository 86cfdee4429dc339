import { askForList } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { HelpCenterModel } from '@/models/HelpCenterModel';
import { pages } from '@/pages';
import { openLink } from '@/platform/links';
import { HtmlView } from '@/toolkit/HtmlView';
import { Loaded } from '@/toolkit/Loaded';
import { pageStack } from '@/toolkit/pageStack';
import { ScrollView } from '@/toolkit/ScrollView';
import { StatefulView, ViewState } from '@/toolkit/view';

/** What the mall says about itself, and the way to its privacy policy. */
export class AboutPage extends StatefulView {
  createState() {
    return new AboutPageState();
  }
}

class AboutPageState extends ViewState<AboutPage> {
  private articles = new Loaded(() =>
    askForList(HelpCenterModel, 'shop/system', { type: '2' }, { failure: null }),
  );

  override initState() {
    this.articles.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={
          <ZelvoAppBar
            titleString="关于我们"
            elevation={1}
            actionTitle="隐私协议"
            onActionTap={() => pageStack.push(<pages.ZelvoPrivacyRightsPage isOnlyView />)}
          />
        }
        body={
          <LoadedView of={this.articles}>
            {(articles) => (
              <ScrollView class="h-full">
                <div class="divide-y divide-LineColor/50 px-[15px] pb-safe-bottom">
                  {articles.map(({ title, content = '' }, index) => (
                    <div key={index} class="py-[15px]">
                      <div class="font-medium text-TextBlackColor">{title}</div>
                      <HtmlView html={content} class="text-[15px] leading-relaxed" onLink={openLink} />
                    </div>
                  ))}
                </div>
              </ScrollView>
            )}
          </LoadedView>
        }
      />
    );
  }
}
