import { ZelvoBaseApp } from '@/app/ZelvoBaseApp';
import { askedFromHere } from '@/common/ask';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import { cents } from './cents';
import { loadUserIndex } from './loadUserIndex';

/** Who pays how much of a sum: the balance as far as it goes, WeChat the rest. All in cents. */
export interface Shares {
  /** What lies in the account before. */
  balance: number;
  fromBalance: number;
  byWeChat: number;
}

export const sumOf = ({ fromBalance, byWeChat }: Shares) => fromBalance + byWeChat;

/** By what the mall has told of the account last; before that, nobody can say. */
export function sharesOf(sum: number): Shares | undefined {
  const { mCurrentUserModel: account, state } = HomeUserIndexRequest;
  if (!account || state === 'lost') return undefined;
  const balance = cents(account.user_money);
  const fromBalance = Math.min(sum, Math.max(balance, 0));
  return { balance, fromBalance, byWeChat: sum - fromBalance };
}

/** For a tap that may come before the account. */
export const knownShares = async (sum: number) =>
  sharesOf(sum) ?? ((await loadUserIndex({ quiet: true })) && sharesOf(sum));

/**
 * Asked right before money is taken: whether the shopper has agreed to what is taken now. If not, that shows.
 *
 * @param renew Asks the mall for what the sum depends on, and gives the sum as it is now.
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
 * Who has paid how much where WeChat paid a part: what is missing from the account. As long as the mall hasn't entered
 * that, or doesn't answer, what was agreed stands.
 */
export async function paidShares(agreed: Shares): Promise<Shares> {
  const sum = sumOf(agreed);
  const taken = await missingSince(agreed);
  return taken > 0 && taken <= sum ? { ...agreed, fromBalance: taken, byWeChat: sum - taken } : agreed;
}

/** How much less lies in the account than before; 0 also when the mall doesn't answer soon. */
export async function missingSince({ balance }: Shares) {
  const reading = new HomeUserIndexRequest().handle().then((request) => request.getDataInfo());
  const account = await Promise.race([reading, wait(3000)]);
  return account ? balance - cents(account.user_money) : 0;
}
