import { expect, test } from 'vitest';
import { TabMaxLineUtil } from './TabMaxLineUtil';

test.each([
  [['满减优惠', '满减优惠', '极速退款'], undefined, 1],
  [['满减优惠', '满减优惠', '极速退款'], 10, 2],
  [['一个超过整行长度的商品标签文字', '包邮'], 10, 2],
  [[], undefined, 0],
  [[''], undefined, 0],
])('the labels %j are split into rows of fewer than %s characters', (labels, maxWidth, rows) => {
  expect(TabMaxLineUtil.tabColum(labels, maxWidth)).toHaveLength(rows);
});
