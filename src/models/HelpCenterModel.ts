import { id, int, keys, strictRecord, text } from './record';

/** An article about the mall, or a question with its answer. The content is HTML. */
export class HelpCenterModel extends strictRecord({
  ...keys(text, 'title content author keywords add_time file_url link description'),
  sort_order: int,
  id,
  amity_time: text,
}) {
  /** The content as the answer to a question: if it starts with a paragraph, "A:" precedes the text. */
  get newContent() {
    return (this.content ?? '').replace(/^<p>/, '<p>A:');
  }
}
