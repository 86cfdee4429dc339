import { expect, test } from 'vitest';
import { TopicInfoModel } from './TopicInfoModel';

test('topic types are ignored if they aren’t a list', () => {
  expect(TopicInfoModel.fromJson({ topic_type: ['a', 2] }).toJson()).toMatchObject({ topic_type: ['a', 2] });
  expect(TopicInfoModel.fromJson({ topic_type: 'a' }).topic_type).toBeUndefined();
});
