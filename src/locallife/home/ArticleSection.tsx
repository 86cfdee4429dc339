import { FailedView } from '@/kit/FailedView';
import { RoundUnderlineTabIndicator } from '@/kit/RoundUnderlineTabIndicator';
import { ZelvoCacheNetImageView } from '@/kit/ZelvoCacheNetImageView';
import { ZelvoText } from '@/kit/ZelvoText';
import { EmptyView } from '@/locallife/common/EmptyView';
import { BelowScreen } from '@/toolkit/afterPaint';
import { lazyViews } from '@/toolkit/lazyView';
import { pageStack } from '@/toolkit/pageStack';
import { TabStrip } from '@/toolkit/TabStrip';
import { Tappable } from '@/toolkit/Tappable';
import { ViewState, view } from '@/toolkit/view';
import type { ArticleModel } from '../models/ArticleModel';
import type { Articles } from './Articles';

const { ArticleDetials } = lazyViews({
  ArticleDetials: () => import('./ArticleDetials'),
});

interface ArticleSectionProps {
  articles: Articles;
  /**
   * Reloads the whole home page. Called on a retry if neither the articles nor their categories could be loaded,
   * because other requests have probably failed too.
   */
  loadAgain: () => void;
}

/** The articles on the home page, with a tab for each category. */
export const ArticleSection = view(() => new ArticleSectionState());

class ArticleSectionState extends ViewState<ArticleSectionProps> {
  override initState() {
    const { categories, list } = this.props.articles;
    this.redrawWith(categories, list);
  }

  /** Opens an article. Reloads the list when the shopper comes back, because the number of readers has changed. */
  private async open(article: ArticleModel) {
    await pageStack.push(<ArticleDetials article={article} />).closed;
    this.props.articles.list.refresh();
  }

  private rows(first: number, last?: number) {
    return this.props.articles.list.items
      .slice(first, last)
      .map((article) => <ArticleRow key={article.id} article={article} onTap={() => this.open(article)} />);
  }

  build() {
    const { articles } = this.props;
    const { categories, list } = articles;
    return (
      <>
        <TabStrip
          labels={(categories.value ?? []).map(({ cat_name }) => cat_name)}
          index={articles.chosen}
          scrollable
          class="mx-1 h-11"
          tabClass="px-2.5 text-[15px] aria-selected:text-[17px] aria-selected:font-bold aria-selected:text-TextBlackColor"
          markClass={RoundUnderlineTabIndicator}
          onTap={(index) => articles.choose(index)}
        />
        {list.items.length > 0 && (
          <div class="mx-[15px] mt-1 mb-[15px] divide-y divide-hairline rounded-[10px] bg-WhiteColor px-3">
            {this.rows(0, 5)}
            <BelowScreen>{this.rows(5)}</BelowScreen>
          </div>
        )}
        {!list.items.length && list.state === 'noMore' && <EmptyView title="暂无内容" />}
        {!list.items.length && list.state === 'failed' && (
          <div>
            <FailedView again={() => (categories.value ? list.reload() : this.props.loadAgain())} />
          </div>
        )}
      </>
    );
  }
}

function ArticleRow({ article, onTap }: { article: ArticleModel; onTap: () => void }) {
  const { type, file_url, title, volume = 0, amity_time } = article;
  if (type === 1)
    return (
      <div class="py-3">
        <ZelvoCacheNetImageView url={file_url} aspectRatio={2.625} class="aspect-[2.625] w-full rounded-md" />
      </div>
    );
  return (
    <Tappable class="flex gap-3 py-3" onTap={onTap}>
      {file_url && (
        <ZelvoCacheNetImageView url={file_url} class="aspect-[22/15] w-[110px] shrink-0 rounded-md" />
      )}
      <div class="flex min-w-0 grow flex-col justify-between gap-2">
        <ZelvoText textColorType="title" fontSize={15} maxLines={2}>
          {title}
        </ZelvoText>
        <div class="flex flex-wrap justify-between gap-x-2 text-xs text-TextHintColor">
          <span>{volume}人看过</span>
          <span>{amity_time}</span>
        </div>
      </div>
    </Tappable>
  );
}
