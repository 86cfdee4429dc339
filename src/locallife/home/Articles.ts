import type { Params } from '@/api/ZelvoBaseRequest';
import { askForList } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { ArticleModel } from '@/locallife/models/ArticleModel';
import { Loaded } from '@/toolkit/Loaded';
import { NearbyPagedRequest } from '../api/NearbyPagedRequest';
import { ArticleCatListModel } from '../models/ArticleModel';

/** The articles of a category; category 0 has the recommended ones. */
class ArticleRequest extends NearbyPagedRequest<ArticleModel, Params<'cat_id'>> {
  endpoint = 'article';
  protected model = ArticleModel;
  protected override pageSize = 15;
}

const telling = { toast: 'error', opensLogin: false } as const;

const recommended = ArticleCatListModel.fromJson({ id: 0, cat_name: '推荐' });

/** The articles on the home page: the categories, and the first articles of the selected one. */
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

  /** Reloads everything, and selects the recommended articles: they don't have to wait for the categories. */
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
