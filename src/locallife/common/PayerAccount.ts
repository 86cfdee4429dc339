import { Notifier } from '@/toolkit/Notifier';
import { HomeUserIndexRequest } from '../api/HomeUserIndexRequest';
import type { HomeUserIndexModel } from '../models/HomeUserIndexModel';
import { cents } from './cents';
import { loadUserIndex } from './loadUserIndex';

/** The account that a page pays from. Until the mall has told what lies in it now, the last one known shows. */
export class PayerAccount extends Notifier<HomeUserIndexModel | undefined> {
  private coming!: Promise<HomeUserIndexModel | undefined>;

  constructor() {
    super(HomeUserIndexRequest.mCurrentUserModel);
    this.reload();
  }

  /** After a refusal too: the balance may have been another than the one shown. */
  reload() {
    this.coming = this.load();
    return this.coming;
  }

  private async load() {
    const account = await loadUserIndex({ quiet: true });
    if (account) this.value = account;
    return account;
  }

  /**
   * Waits for the account; one that didn't come is asked for again. Nothing is paid without it: whether the pay
   * password is needed depends on the balance.
   */
  async known() {
    return (await this.coming) ?? (await this.reload());
  }

  get balance() {
    return cents(this.value?.user_money);
  }

  /** How a sum is paid: from the balance as far as that goes, the rest by WeChat. All in cents. */
  split(sum: number) {
    const fromBalance = Math.min(sum, Math.max(this.balance, 0));
    return { fromBalance, byWeChat: sum - fromBalance };
  }
}
