import { ZelvoAppBar } from '@/kit/ZelvoAppBar';
import { ZelvoScaffold } from '@/kit/ZelvoScaffold';
import { openLink } from '@/platform/links';
import { HtmlView } from '@/toolkit/HtmlView';
import { ScrollView } from '@/toolkit/ScrollView';
import type { ArticleModel } from '../models/ArticleModel';

export const ArticleDetials = ({ article }: { article: ArticleModel }) => (
  <ZelvoScaffold
    appBar={<ZelvoAppBar titleString="文章详情" />}
    body={
      <ScrollView class="h-full">
        <div class="bg-WhiteColor p-[15px]">
          <div class="text-[19px] leading-snug font-bold text-TextBlackColor">{article.title}</div>
          <div class="mt-2 text-xs whitespace-pre-wrap text-TextHintColor">
            {article.amity_time}
            {'  |  '}
            {article.volume ?? 0}人看过
          </div>
        </div>
        <HtmlView
          html={article.content ?? ''}
          class="mt-2.5 min-h-10 p-[15px] pb-[calc(var(--spacing-safe-bottom)+15px)] text-[15px] leading-relaxed"
          onLink={openLink}
        />
      </ScrollView>
    }
  />
);
