import { afterAll, expect, test } from 'vitest';
import { AppLocaleConfig, S } from './S';

afterAll(() => AppLocaleConfig.load('zh'));

test.each([
  ['zh-CN', '取消', '该订单含有【】等2种商品'],
  ['zh-TW', '取消', '该订单含有【】等2种商品'],
  ['en', 'Cancel', 'This order contain【】and 2 kind of goods'],
  ['fr', 'Cancel', 'This order contain【】and 2 kind of goods'],
])('%s reads its language', async (language, cancel, contents) => {
  await AppLocaleConfig.load(language);
  expect(S.cancel).toBe(cancel);
  expect(S.flow_done_description('', 2)).toBe(contents);
});
