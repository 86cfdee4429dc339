import type { Params } from '@/api/ZelvoBaseRequest';
import { askForList } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { ArticleModel } from '@/locallife/models/ArticleModel';
import { Loaded } from '@/toolkit/Loaded';
import { NearbyPagedRequest } from '../api/NearbyPagedRequest';
import { ArticleCatListModel } from '../models/ArticleModel';

/** Loads the articles in a category. Category 0 contains the recommended articles. */
class ArticleRequest extends NearbyPagedRequest<ArticleModel, Params<'cat_id'>> {
  endpoint = 'article';
  protected model = ArticleModel;
  protected override pageSize = 15;
}

const telling = { toast: 'error', opensLogin: false } as const;

const recommended = ArticleCatListModel.fromJson({ id: 0, cat_name: '推荐' });

/** The data that `ArticleSection` shows: all categories, and the first articles in the selected category. */
export class Articles {
  /** The index of the selected category. */
  chosen = 0;

  readonly categories = new Loaded(async () => {
    const categories = await askForList(ArticleCatListModel, 'article/cat/list', {}, telling);
    return categories && [recommended, ...categories];
  });

  readonly list = mallList(
    () => new ArticleRequest({ cat_id: (this.categories.value ?? [recommended])[this.chosen]?.id }),
    { ...telling, covers: 'firstPage' },
  );

  /**
   * Reloads the categories and the articles. Selects the recommended articles, because they can be loaded without
   * knowing the categories.
   */
  reload() {
    this.choose(0);
    this.categories.reload();
  }

  choose(index: number) {
    const otherKind = index !== this.chosen;
    this.chosen = index;
    this.list.reload({ otherKind });
  }
}
