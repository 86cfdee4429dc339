import { id, int, keys, list, readOnly, strictRecord, text } from '@/models/record';

export class ArticleCatListModel extends strictRecord({
  id,
  ...keys(text, 'cat_name keywords cat_desc'),
  ...keys(int, 'sort_order show_in_nav'),
  parent_id: id,
}) {}

export class ArticleModel extends strictRecord({
  id,
  ...keys(text, 'title content description file_url link add_time amity_time'),
  album: readOnly(list(text)),
  /** 1 if this is only a picture, without an article to open. */
  type: int,
  /** How many people have read the article. */
  volume: int,
}) {}
