import type { Params } from '@/api/ZelvoBaseRequest';
import { askForList } from '@/common/ask';
import { mallList } from '@/common/mallList';
import { ArticleModel } from '@/locallife/models/ArticleModel';
import { Loaded } from '@/toolkit/Loaded';
import { NearbyPagedRequest } from '../api/NearbyPagedRequest';
import { ArticleCatListModel } from '../models/ArticleModel';

/** The articles of a category; 0: those that are recommended. */
class ArticleRequest extends NearbyPagedRequest<ArticleModel, Params<'cat_id'>> {
  endpoint = 'article';
  protected model = ArticleModel;
  protected override pageSize = 15;
}

const telling = { toast: 'error', opensLogin: false } as const;

const recommended = ArticleCatListModel.fromJson({ id: 0, cat_name: '推荐' });

/** The home page's articles: their categories, and the first ones of the category that is chosen. */
export class Articles {
  /** The chosen category's place. */
  chosen = 0;

  readonly categories = new Loaded(async () => {
    const categories = await askForList(ArticleCatListModel, 'article/cat/list', {}, telling);
    return categories && [recommended, ...categories];
  });

  readonly list = mallList(
    () => new ArticleRequest({ cat_id: (this.categories.value ?? [recommended])[this.chosen]?.id }),
    { ...telling, covers: 'firstPage' },
  );

  /** The recommended ones come first, and needn't wait for the categories. */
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
