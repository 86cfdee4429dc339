import { id, int, keys, list, readOnly, strictRecord, text, truth } from './record';

/** A buyer's review of a product. */
export class CommentItemModel extends strictRecord({
  add_time: text,
  comment_delivery: int,
  comment_id: id,
  ...keys(int, 'comment_rank comment_server comment_type'),
  content: text,
  ...keys(int, 'dis_browse_num dis_id'),
  email: text,
  id_value: int,
  img_url: readOnly(list(text)),
  ip_address: text,
  ...keys(int, 'like_num order_id parent_id rec_id ru_id single_id status useful'),
  useful_user: text,
  user_id: id,
  ...keys(text, 'user_name user_picture'),
}) {}

export class GoodsFictitiousCommentModel extends strictRecord({
  is_comment: truth,
  list: list(CommentItemModel),
}) {}
