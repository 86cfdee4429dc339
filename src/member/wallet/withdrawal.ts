import type { UserInfoModel } from '@/models/UserInfoModel';
import { ZelvoModelDataParseUtil } from '@/models/ZelvoModelDataParseUtil';
import { S } from '@/texts/S';

/** Returns the balance as a number. The mall sends the balance as formatted text, such as "￥1,250.50". */
export const balanceOf = (user?: UserInfoModel) =>
  ZelvoModelDataParseUtil.parseDouble(user?.formated_user_money.replace(/[¥￥,]/g, ''));

export const isVerified = (user?: UserInfoModel) => user?.real_name_verified === 3;
export const isUnderReview = (user?: UserInfoModel) => user?.real_name_verified === 2;

/** Returns why the shopper can't withdraw this amount, or undefined if they can. */
export function faultIn(user: UserInfoModel, amountText: string) {
  if (!user.is_bind_mobile) return S.please_bind_mobile;
  if (!isVerified(user)) return isUnderReview(user) ? S.verified_no : S.please_verified;
  if (!amountText) return S.no_withdrawal_amount;
  const amount = ZelvoModelDataParseUtil.parseDouble(amountText);
  if (amount < 100) return S.withdrawal_cannot100;
  if (amount > balanceOf(user)) return S.withdrawal_balance_amount;
  return undefined;
}
