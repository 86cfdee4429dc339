import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askedFromHere } from '@/common/ask';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { cents } from './cents';
import { loadUserIndex } from './loadUserIndex';

/** How an amount is split, in cents: the balance pays as much as it can, WeChat pays the rest. */
export interface Shares {
  /** The balance before the payment. */
  balance: number;
  fromBalance: number;
  byWeChat: number;
}

export const sumOf = ({ fromBalance, byWeChat }: Shares) => fromBalance + byWeChat;

/** Splits an amount (cents) according to the cached balance. Returns undefined if the balance is unknown. */
export function sharesOf(sum: number): Shares | undefined {
  const { mCurrentUserModel: account, state } = HomeUserIndexRequest;
  if (!account || state === 'lost') return undefined;
  const balance = cents(account.user_money);
  const fromBalance = Math.min(sum, Math.max(balance, 0));
  return { balance, fromBalance, byWeChat: sum - fromBalance };
}

/** Like `sharesOf`, but loads the account if it isn't there yet. */
export const knownShares = async (sum: number) =>
  sharesOf(sum) ?? ((await loadUserIndex({ quiet: true })) && sharesOf(sum));

/**
 * Checks, right before a payment, that the amounts are still those that the shopper saw. If not, shows a toast.
 *
 * @param renew Reloads what the amount depends on, and returns the current amount.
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
 * Returns how a payment was really split, by comparing the balance with the one before. If the mall hasn't booked the
 * payment yet, or doesn't answer, returns the agreed split.
 */
export async function paidShares(agreed: Shares): Promise<Shares> {
  const sum = sumOf(agreed);
  const taken = await missingSince(agreed);
  return taken > 0 && taken <= sum ? { ...agreed, fromBalance: taken, byWeChat: sum - taken } : agreed;
}

/** Returns by how much (cents) the balance has dropped below `balance`, or 0 if the mall doesn't answer within 3 s. */
export async function missingSince({ balance }: Shares) {
  const reading = new HomeUserIndexRequest().handle().then((request) => request.getDataInfo());
  const account = await Promise.race([reading, wait(3000)]);
  return account ? balance - cents(account.user_money) : 0;
}
