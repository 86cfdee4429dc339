import { askedFromHere } from '@/common/ask';
import { ZelvoBaseApp } from '@/common/ZelvoBaseApp';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { cents } from './cents';
import { loadUserIndex } from './loadUserIndex';

/** How a payment is split, in cents. The balance is used first, and the rest is paid with WeChat. */
export interface Shares {
  /** The balance before the payment. */
  balance: number;
  fromBalance: number;
  byWeChat: number;
}

export const sumOf = ({ fromBalance, byWeChat }: Shares) => fromBalance + byWeChat;

/** Splits an amount (cents) between the cached balance and WeChat. Returns undefined if the balance is unknown. */
export function sharesOf(sum: number): Shares | undefined {
  const { mCurrentUserModel: account, state } = HomeUserIndexRequest;
  if (!account || state === 'lost') return undefined;
  const balance = cents(account.user_money);
  const fromBalance = Math.min(sum, Math.max(balance, 0));
  return { balance, fromBalance, byWeChat: sum - fromBalance };
}

/** Like `sharesOf`, but loads the balance first if it is unknown. */
export const knownShares = async (sum: number) =>
  sharesOf(sum) ?? ((await loadUserIndex({ quiet: true })) && sharesOf(sum));

/**
 * Reloads the price and the balance right before a payment, and returns whether the payment is still split in the way
 * that the shopper saw. If the split has changed, shows a toast.
 *
 * @param renew Reloads the price, and returns the amount to pay in cents.
 */
export async function isAgreed({ fromBalance, byWeChat }: Shares, renew: () => Promise<number | undefined>) {
  const stillAsked = askedFromHere();
  const [sum, account] = await Promise.all([renew(), loadUserIndex({ quiet: true })]);
  if (sum === undefined || !account) return false;
  const now = sharesOf(sum);
  if (now?.fromBalance === fromBalance && now.byWeChat === byWeChat) return true;
  if (stillAsked()) ZelvoBaseApp.showAndDismiss('normal', '金额有变化，请确认后再提交');
  return false;
}

const wait = (ms: number) => new Promise<undefined>((resolve) => setTimeout(resolve, ms));

/**
 * Reloads the balance, and returns how the payment was actually split. If the balance hasn't changed yet or can't be
 * loaded, returns the split that the shopper agreed to.
 */
export async function paidShares(agreed: Shares): Promise<Shares> {
  const sum = sumOf(agreed);
  const taken = await missingSince(agreed);
  return taken > 0 && taken <= sum ? { ...agreed, fromBalance: taken, byWeChat: sum - taken } : agreed;
}

/**
 * Returns how much (cents) the payment has taken from the balance so far, or 0 if the mall doesn't respond within 3 s.
 */
export async function missingSince({ balance }: Shares) {
  const reading = new HomeUserIndexRequest().handle().then((request) => request.getDataInfo());
  const account = await Promise.race([reading, wait(3000)]);
  return account ? balance - cents(account.user_money) : 0;
}
