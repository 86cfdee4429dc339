import type { Params } from '@/api/ZelvoBaseRequest';
import { SellerOrder, SellerOrderFictitiousModel } from '@/locallife/models/SellerOrderFictitiousModel';
import { AccountLogEntry, UserAccountLogModel } from '@/locallife/models/UserAccountLogModel';
import { UserLasshourModel } from '@/locallife/models/UserLasshourModel';
import { UserOrderNosettlementModel } from '@/locallife/models/UserOrderNosettlementModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** Loads the history of the user's balance. `type` is `granted`, `received` or `spent` (see `AccountRecords.tsx`). */
export class UserAccountLogRequest extends NearbyPagedRequest<AccountLogEntry, Params<'type'>> {
  endpoint = 'user/account/log';
  protected model = AccountLogEntry;

  /** Returns a page of entries. Its `about` is the total that the user has saved through discounts. */
  override async getPage(page: number) {
    const rows = await super.getPage(page);
    return rows && { ...rows, about: this.answer(UserAccountLogModel)?.discount_price };
  }
}

/** Loads the history of the user's class hours, which can be exchanged for courses. */
export class UserLasshourRequest extends NearbyPagedRequest<UserLasshourModel> {
  endpoint = 'user/lasshour';
  protected model = UserLasshourModel;
  protected override pageSize = 20;
}

/** Loads the orders whose income hasn't been credited to the merchant's balance yet. */
export class UserOrderNosettlementRequest extends NearbyPagedRequest<UserOrderNosettlementModel> {
  endpoint = 'user/order/nosettlement';
  protected model = UserOrderNosettlementModel;
}

/** Loads a merchant's paid orders in a period. `start_time` and `end_time` have the form "2026-1-5 00:00:00". */
export class SellerOrderFictitiousRequest extends NearbyPagedRequest<
  SellerOrder,
  Params<'start_time' | 'end_time'>
> {
  endpoint = 'seller/order/fictitious';
  protected model = SellerOrder;

  /** Returns a page of orders. Its `about` is the merchant's total income in the period. */
  override async getPage(page: number) {
    const rows = await super.getPage(page);
    return rows && { ...rows, about: this.answer(SellerOrderFictitiousModel)?.price };
  }
}
