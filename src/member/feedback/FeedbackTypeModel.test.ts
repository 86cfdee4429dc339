import { expect, test } from 'vitest';
import { FeedbackTypeModel } from './FeedbackTypeModel';

test('whether a kind is chosen stays on the page', () => {
  const type = new FeedbackTypeModel({ type_code: 'a' });
  type.is_selected = true;
  expect(type.toJson()).toEqual({ type_name: '', type_code: 'a' });
});
