import { expect, test } from 'vitest';
import { UserInfoModel } from '@/models/UserInfoModel';
import { balanceOf, faultIn } from './withdrawal';

const user = (about: object = {}) =>
  UserInfoModel.fromJson({
    ...{ is_bind_mobile: 1, real_name_verified: 3, formated_user_money: '￥1,250.50' },
    ...about,
  });

test.each([
  ['￥1,250.50', 1250.5],
  ['¥1,000.00', 1000],
  ['88', 88],
  ['', 0],
])('the balance %j is read as %d', (formated_user_money, balance) => {
  expect(balanceOf(user({ formated_user_money }))).toBe(balance);
});

test.each([
  [{ is_bind_mobile: 0, real_name_verified: 0 }, '', '请先绑定手机号'],
  [{ real_name_verified: 2 }, '', '实名认证还未通过'],
  [{ real_name_verified: 1 }, '', '请先实名认证'],
  [{}, '', '提现金额不能为空'],
  [{}, '.', '提现不能低于100'],
  [{}, '99.99', '提现不能低于100'],
  [{}, '100', undefined],
  [{}, '1250.5', undefined],
  [{}, '1250.51', '输入的金额不能超过余额!'],
])('for a user with %j, withdrawing %j gives the message %s', (about, amount, fault) => {
  expect(faultIn(user(about), amount)).toBe(fault);
});
