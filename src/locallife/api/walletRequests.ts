import type { Params } from '@/api/ZelvoBaseRequest';
import { SellerOrder, SellerOrderFictitiousModel } from '@/locallife/models/SellerOrderFictitiousModel';
import { AccountLogEntry, UserAccountLogModel } from '@/locallife/models/UserAccountLogModel';
import { UserLasshourModel } from '@/locallife/models/UserLasshourModel';
import { UserOrderNosettlementModel } from '@/locallife/models/UserOrderNosettlementModel';
import { NearbyPagedRequest } from './NearbyPagedRequest';

/** The history of the account. Type 3: granted, 0: received, 1: spent or withdrawn. */
export class UserAccountLogRequest extends NearbyPagedRequest<AccountLogEntry, Params<'type'>> {
  endpoint = 'user/account/log';
  protected model = AccountLogEntry;

  /** `about` is the total that the user has saved by discounts. */
  override async getPage(page: number) {
    const rows = await super.getPage(page);
    return rows && { ...rows, about: this.answer(UserAccountLogModel)?.discount_price };
  }
}

/** The history of the user's class hours. */
export class UserLasshourRequest extends NearbyPagedRequest<UserLasshourModel> {
  endpoint = 'user/lasshour';
  protected model = UserLasshourModel;
  protected override pageSize = 20;
}

/** Orders whose income the merchant hasn't received yet. */
export class UserOrderNosettlementRequest extends NearbyPagedRequest<UserOrderNosettlementModel> {
  endpoint = 'user/order/nosettlement';
  protected model = UserOrderNosettlementModel;
}

/** A merchant's paid orders between two times, such as "2026-1-5 00:00:00". */
export class SellerOrderFictitiousRequest extends NearbyPagedRequest<
  SellerOrder,
  Params<'start_time' | 'end_time'>
> {
  endpoint = 'seller/order/fictitious';
  protected model = SellerOrder;

  /** `about` is the total income of the period. */
  override async getPage(page: number) {
    const rows = await super.getPage(page);
    return rows && { ...rows, about: this.answer(SellerOrderFictitiousModel)?.price };
  }
}
