import { expect, test } from 'vitest';
import { TopicInfoModel } from './TopicInfoModel';

test('a topic’s types may be missing', () => {
  expect(TopicInfoModel.fromJson({ topic_type: ['a', 2] }).toJson()).toMatchObject({ topic_type: ['a', 2] });
  expect(TopicInfoModel.fromJson({ topic_type: 'a' }).topic_type).toBeUndefined();
});
