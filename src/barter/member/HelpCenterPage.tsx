import { askForList } from '@/common/ask';
import { LoadedView } from '@/common/LoadedView';
import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { ZelvoText } from '@/kit/ZelvoText';
import { HelpCenterModel } from '@/models/HelpCenterModel';
import { openLink } from '@/platform/links';
import { HtmlView } from '@/toolkit/HtmlView';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { StatefulView, ViewState } from '@/toolkit/view';

/** Questions that shoppers ask, with the mall's answers. */
export class HelpCenterPage extends StatefulView {
  createState() {
    return new HelpCenterPageState();
  }
}

class HelpCenterPageState extends ViewState<HelpCenterPage> {
  private articles = new Loaded(() =>
    askForList(HelpCenterModel, 'shop/system', { type: '1' }, { failure: null }),
  );

  override initState() {
    this.articles.reload();
  }

  build() {
    return (
      <ZelvoScaffold
        class="bg-WhiteColor"
        appBar={<ZelvoAppBar titleString="帮助中心" />}
        body={
          <LoadedView of={this.articles}>
            {(articles) => (
              <ScrollView class="h-full">
                {articles.map(({ id, title, newContent }, index) => (
                  <div key={id ?? index} class="border-b border-LineColor/50 px-[15px] py-3">
                    <ZelvoText textColorType="title">Q:{title}</ZelvoText>
                    <HtmlView html={newContent} class="text-sm text-TextColor" onLink={openLink} />
                  </div>
                ))}
              </ScrollView>
            )}
          </LoadedView>
        }
      />
    );
  }
}
