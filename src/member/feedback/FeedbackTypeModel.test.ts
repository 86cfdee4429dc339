import { expect, test } from 'vitest';
import { FeedbackTypeModel } from './FeedbackTypeModel';

test('the JSON does not contain `is_selected`', () => {
  const type = new FeedbackTypeModel({ type_code: 'a' });
  type.is_selected = true;
  expect(type.toJson()).toEqual({ type_name: '', type_code: 'a' });
});
