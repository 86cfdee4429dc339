import { HelpCenterModel } from '@/models/HelpCenterModel';
import { openLink } from '@/platform/links';
import { HtmlView } from '@/toolkit/HtmlView';
import { Loaded } from '@/toolkit/Loaded';
import { ScrollView } from '@/toolkit/ScrollView';
import { ViewState, view } from '@/toolkit/view';
import { askForList } from './ask';
import { LoadedView } from './LoadedView';

interface ArticlesProps {
  /** The kind of articles: "1" for questions and answers, "2" for texts about the mall. */
  type: '1' | '2';
}

/** A list of the mall's help articles. */
export const Articles = view(() => new ArticlesState());

class ArticlesState extends ViewState<ArticlesProps> {
  private articles = new Loaded(() =>
    askForList(HelpCenterModel, 'shop/system', { type: this.props.type }, { failure: null }),
  );

  override initState() {
    this.articles.reload();
    // Preload the code that `HtmlView` needs. Otherwise, the titles would move apart when the texts appear.
    import('@/toolkit/sanitizeHtml').catch(() => {});
  }

  build() {
    const areAnswers = this.props.type === '1';
    return (
      <LoadedView of={this.articles}>
        {(articles) => (
          // The background stays white in dark mode, because the articles contain text colours that were chosen for a
          // white page.
          <ScrollView class="h-full bg-white">
            <div class="divide-y divide-black/10 px-[15px] pb-safe-bottom">
              {articles.map(({ title, content = '', newContent }, index) => (
                <div key={index} class="py-[15px]">
                  <div class="font-medium text-[#111111]">
                    {areAnswers && 'Q:'}
                    {title}
                  </div>
                  <HtmlView
                    html={areAnswers ? newContent : content}
                    class="text-[15px] leading-relaxed"
                    onLink={openLink}
                  />
                </div>
              ))}
            </div>
          </ScrollView>
        )}
      </LoadedView>
    );
  }
}
