import { afterAll, expect, test } from 'vitest';
import { AppLocaleConfig, S } from './S';

afterAll(() => AppLocaleConfig.load('zh'));

test.each([
  ['zh-CN', '取消', '提交订单(2)'],
  ['zh-TW', '取消', '提交订单(2)'],
  ['en', 'Cancel', 'Submit(2)'],
  ['fr', 'Cancel', 'Submit(2)'],
])('the right texts are loaded for the language %s', async (language, cancel, contents) => {
  await AppLocaleConfig.load(language);
  expect(S.cancel).toBe(cancel);
  expect(S.submit_order_goodscount(2)).toBe(contents);
});
